#include "ktprotocolstack/devices/OrganizationManager.h"

namespace kt::devices {

void Fields(Io& io, OrganizationLogicObject& r)
{
    io("name", r.szName)("type", r.szType)("ID", r.szID)("channel", r.nChannel);
    if (io.reads) io("controlID", r.szControlID);
}

void Fields(Io& io, OrganizationDirectory& r)
{
    io("name", r.szName)("controlID", r.szControlID);
}

void Fields(Io& io, OrganizationNode& r)
{
    if (io.reads) {
        r.emNodeType = io.In()["nodeType"].asString() != "LogicObject";
        r.stuLogicObject.dwSize = sizeof r.stuLogicObject;
        r.stuDirectory.dwSize = sizeof r.stuDirectory;
    } else {
        io.Out()["nodeType"] = r.emNodeType ? "Directory" : "LogicObject";
    }
    if (r.emNodeType)
        io("directory", r.stuDirectory);
    else
        io("logicObject", r.stuLogicObject);
}

void Fields(Io& io, AddOrganizationNodeInfo& r)
{
    io("position", r.nPosition);
    Fields(io, r.stuNode);
}

bool Fields(Io& io, AddOrganizationNodesParam& r)
{
    if (!io.reads) io.At("nodes");  // null when there are none
    io("path", r.strPath)("nodes", r.stuNodes);
    return !r.strPath.empty();
}

void Fields(Io& io, AddOrganizationNodeResult& r)
{
    io("result", r.nResult)("path", r.szPath);
}

void Fields(Io& io, AddOrganizationNodesResult& r)
{
    io("nodes", r.stuNodes);
}

void Fields(Io& io, GetOrganizationNodesParam& r)
{
    io("path", r.strPath)("level", r.nLevel);
}

void Fields(Io& io, OrganizationNodes& r)
{
    if (!io.reads) return void(io("nodes", r.stuNodes));
    const Value& nodes = io.In()["nodes"];
    const uint32_t count = ListSize<OrganizationNode>(nodes);
    for (uint32_t i = 0; i < count; ++i) {
        if (!nodes[i].isNull()) Read(nodes[i], r.stuNodes.emplace_back());
    }
}

void Fields(Io& io, SetOrganizationNodeParam& r)
{
    io.At("node")("path", r.strPath);
    io("node", r.stuNode);
}

void Fields(Io& io, DeleteOrganizationNodesParam& r)
{
    if (!io.reads) io.At("nodes");
    io("nodes", r.strPaths);
}

}  // namespace kt::devices
