// The tree of directories and logic objects that a device keeps.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Request.h"

namespace kt::devices {

struct OrganizationLogicObject
{
    uint32_t dwSize = sizeof(OrganizationLogicObject);
    char szName[64];
    char szType[32];
    char szID[128];
    char szControlID[128];
    int32_t nChannel;
    BOOL bControlIDTold;  // by the device: only then the id is sent
};
void Fields(Io& io, OrganizationLogicObject& r);
void CopyOrganizationLogicObject(const OrganizationLogicObject* from, OrganizationLogicObject* to);

struct OrganizationDirectory
{
    uint32_t dwSize = sizeof(OrganizationDirectory);
    char szName[64];
    char szControlID[128];
};
void Fields(Io& io, OrganizationDirectory& r);
void CopyOrganizationDirectory(const OrganizationDirectory* from, OrganizationDirectory* to);

inline constexpr const char* kOrganizationNodeTypes[] = {"LogicObject", "Directory"};
using OrganizationNodeType = Named<kOrganizationNodeTypes, 1>;  // any other name or number is a directory

struct OrganizationNode
{
    uint32_t dwSize = sizeof(OrganizationNode);
    OrganizationNodeType emNodeType;
    OrganizationLogicObject stuLogicObject;
    OrganizationDirectory stuDirectory;
    Original original;
};
void Fields(Io& io, OrganizationNode& r);
void CopyOrganizationNode(const OrganizationNode* from, OrganizationNode* to);

struct AddOrganizationNodeInfo
{
    uint32_t dwSize = sizeof(AddOrganizationNodeInfo);
    int32_t nPosition;
    OrganizationNode stuNode;
};
void Fields(Io& io, AddOrganizationNodeInfo& r);
void CopyAddOrganizationNodeInfo(const AddOrganizationNodeInfo* from, AddOrganizationNodeInfo* to);

struct AddOrganizationNodesParam
{
    uint32_t dwSize = sizeof(AddOrganizationNodesParam);
    std::string strPath;
    std::vector<AddOrganizationNodeInfo> stuNodes;
};
bool Fields(Io& io, AddOrganizationNodesParam& r);  // false: no path
void CopyAddOrganizationNodesParam(const AddOrganizationNodesParam* from, AddOrganizationNodesParam* to);

struct AddOrganizationNodeResult
{
    uint32_t dwSize = sizeof(AddOrganizationNodeResult);
    int32_t nResult;
    char szPath[260];
};
void Fields(Io& io, AddOrganizationNodeResult& r);
void CopyAddOrganizationNodeResult(const AddOrganizationNodeResult* from, AddOrganizationNodeResult* to);

struct AddOrganizationNodesResult
{
    uint32_t dwSize = sizeof(AddOrganizationNodesResult);
    std::vector<AddOrganizationNodeResult> stuNodes;
};
void Fields(Io& io, AddOrganizationNodesResult& r);
void CopyAddOrganizationNodesResult(const AddOrganizationNodesResult* from, AddOrganizationNodesResult* to);

struct GetOrganizationNodesParam
{
    uint32_t dwSize = sizeof(GetOrganizationNodesParam);
    std::string strPath;
    int32_t nLevel;
};
void Fields(Io& io, GetOrganizationNodesParam& r);
void CopyGetOrganizationNodesParam(const GetOrganizationNodesParam* from, GetOrganizationNodesParam* to);

struct GetOrganizationNodesResult
{
    uint32_t dwSize = sizeof(GetOrganizationNodesResult);
    std::vector<OrganizationNode> stuNodes;
};
void Fields(Io& io, GetOrganizationNodesResult& r);
void CopyGetOrganizationNodesResult(const GetOrganizationNodesResult* from, GetOrganizationNodesResult* to);

struct SetOrganizationNodeParam
{
    uint32_t dwSize = sizeof(SetOrganizationNodeParam);
    std::string strPath;
    OrganizationNode stuNode;
};
void Fields(Io& io, SetOrganizationNodeParam& r);
void CopySetOrganizationNodeParam(const SetOrganizationNodeParam* from, SetOrganizationNodeParam* to);

struct OrganizationNodePath
{
    uint32_t dwSize = sizeof(OrganizationNodePath);
    char szPath[260];
};
void Fields(Io& io, OrganizationNodePath& r);
void CopyOrganizationNodePath(const OrganizationNodePath* from, OrganizationNodePath* to);

struct DeleteOrganizationNodesParam
{
    uint32_t dwSize = sizeof(DeleteOrganizationNodesParam);
    std::vector<OrganizationNodePath> stuPaths;
};
bool Fields(Io& io, DeleteOrganizationNodesParam& r);  // false: it names none
void CopyDeleteOrganizationNodesParam(const DeleteOrganizationNodesParam* from, DeleteOrganizationNodesParam* to);

using CReqOrganizationInstance = Instance<"OrganizationManager.factory.instance">;
using CReqOrganizationDestroy = Request<"OrganizationManager.destroy">;
using CReqOrganizationAddNodes =
    Request<"OrganizationManager.addNodes", AddOrganizationNodesParam, AddOrganizationNodesResult>;
using CReqOrganizationGetNodes =
    Request<"OrganizationManager.getNodes", GetOrganizationNodesParam, GetOrganizationNodesResult, Answer::Result>;
using CReqOrganizationSetNode = Request<"OrganizationManager.setNode", SetOrganizationNodeParam>;
using CReqOrganizationDeleteNodes = Request<"OrganizationManager.deleteNodes", DeleteOrganizationNodesParam>;

}  // namespace kt::devices
