#include "ktprotocolstack/devices/OrganizationManager.h"

#include "Utils/ParamConvert.h"

namespace kt::devices {

void Fields(Io& io, OrganizationLogicObject& r)
{
    io("name", r.szName)("type", r.szType)("ID", r.szID)("channel", r.nChannel);
    if (io.reads) r.bControlIDTold = io.Has("controlID");
    if (io.reads || r.bControlIDTold) io("controlID", r.szControlID);
}

void Fields(Io& io, OrganizationDirectory& r)
{
    io("name", r.szName)("controlID", r.szControlID);
}

void Fields(Io& io, OrganizationNode& r)
{
    OrganizationNodeType type = r.emNodeType != 0;
    io("nodeType", io.reads ? r.emNodeType : type);
    if (r.emNodeType.Is("LogicObject"))
        io("logicObject", r.stuLogicObject);
    else
        io("directory", r.stuDirectory);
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

void Fields(Io& io, GetOrganizationNodesResult& r)
{
    io("nodes", AtMost{r.stuNodes, UINT32_MAX, SkipsNull});
}

void Fields(Io& io, SetOrganizationNodeParam& r)
{
    io.At("node")("path", r.strPath);
    io("node", r.stuNode);
}

bool Fields(Io& io, DeleteOrganizationNodesParam& r)
{
    return io.Targets("nodes", r.stuPaths);
}

void Fields(Io& io, OrganizationNodePath& r)
{
    Convert(io, r.szPath);
}

void CopyOrganizationLogicObject(const OrganizationLogicObject* from, OrganizationLogicObject* to)
{
    using T = OrganizationLogicObject;
    CopyFields(from, to, &T::szName, &T::szType, &T::szID, &T::szControlID, &T::nChannel, &T::bControlIDTold);
}

void CopyOrganizationDirectory(const OrganizationDirectory* from, OrganizationDirectory* to)
{
    using T = OrganizationDirectory;
    CopyFields(from, to, &T::szName, &T::szControlID);
}

void CopyOrganizationNode(const OrganizationNode* from, OrganizationNode* to)
{
    using T = OrganizationNode;
    CopyFields(from, to, &T::emNodeType, Nested(&T::stuLogicObject, CopyOrganizationLogicObject),
               Nested(&T::stuDirectory, CopyOrganizationDirectory));
}

void CopyAddOrganizationNodeInfo(const AddOrganizationNodeInfo* from, AddOrganizationNodeInfo* to)
{
    using T = AddOrganizationNodeInfo;
    CopyFields(from, to, &T::nPosition, Nested(&T::stuNode, CopyOrganizationNode));
}

void CopyAddOrganizationNodesParam(const AddOrganizationNodesParam* from, AddOrganizationNodesParam* to)
{
    using T = AddOrganizationNodesParam;
    CopyFields(from, to, &T::strPath, &T::stuNodes);
}

void CopyAddOrganizationNodeResult(const AddOrganizationNodeResult* from, AddOrganizationNodeResult* to)
{
    using T = AddOrganizationNodeResult;
    CopyFields(from, to, &T::nResult, &T::szPath);
}

void CopyAddOrganizationNodesResult(const AddOrganizationNodesResult* from, AddOrganizationNodesResult* to)
{
    using T = AddOrganizationNodesResult;
    CopyFields(from, to, &T::stuNodes);
}

void CopyGetOrganizationNodesParam(const GetOrganizationNodesParam* from, GetOrganizationNodesParam* to)
{
    using T = GetOrganizationNodesParam;
    CopyFields(from, to, &T::strPath, &T::nLevel);
}

void CopyGetOrganizationNodesResult(const GetOrganizationNodesResult* from, GetOrganizationNodesResult* to)
{
    using T = GetOrganizationNodesResult;
    CopyFields(from, to, &T::stuNodes);
}

void CopySetOrganizationNodeParam(const SetOrganizationNodeParam* from, SetOrganizationNodeParam* to)
{
    using T = SetOrganizationNodeParam;
    CopyFields(from, to, &T::strPath, Nested(&T::stuNode, CopyOrganizationNode));
}

void CopyOrganizationNodePath(const OrganizationNodePath* from, OrganizationNodePath* to)
{
    using T = OrganizationNodePath;
    CopyFields(from, to, &T::szPath);
}

void CopyDeleteOrganizationNodesParam(const DeleteOrganizationNodesParam* from, DeleteOrganizationNodesParam* to)
{
    using T = DeleteOrganizationNodesParam;
    CopyFields(from, to, &T::stuPaths);
}

}  // namespace kt::devices
