# A camera with a password, played by GStreamer's RTSP server. Prints its port, then each request that it has granted,
# and ends with the first one after PLAY, on whatever connection.
import gi

gi.require_version("Gst", "1.0")
gi.require_version("GstRtspServer", "1.0")
from gi.repository import GLib, Gst, GstRtspServer

Gst.init(None)
loop = GLib.MainLoop()
server = GstRtspServer.RTSPServer()
server.set_address("127.0.0.1")
server.set_service("0")

auth = GstRtspServer.RTSPAuth()
token = GstRtspServer.RTSPToken()
token.set_string("media.factory.role", "user")
auth.add_basic(GstRtspServer.RTSPAuth.make_basic("admin", "secret"), token)
server.set_auth(auth)

factory = GstRtspServer.RTSPMediaFactory()
factory.set_launch(
    "( videotestsrc is-live=true ! video/x-raw,width=64,height=64 ! rtpvrawpay name=pay0"
    " audiotestsrc is-live=true ! audioconvert ! rtpL16pay name=pay1 )"
)
permissions = GstRtspServer.RTSPPermissions()
for right in ("media.factory.access", "media.factory.construct"):
    permissions.add_permission_for_role("user", right, True)
factory.set_permissions(permissions)
server.get_mount_points().add_factory("/live", factory)


granted = []


def tell(client, context, method):
    print(method, flush=True)
    if "play" in granted:
        loop.quit()
    granted.append(method)


def watch(server, client):
    for method in ("options", "describe", "setup", "play"):
        client.connect(method + "-request", tell, method)


server.connect("client-connected", watch)
server.attach(None)
print(server.get_bound_port(), flush=True)
GLib.timeout_add_seconds(120, loop.quit)
loop.run()
