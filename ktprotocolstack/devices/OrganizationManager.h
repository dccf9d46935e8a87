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
    char szControlID[128];  // not sent
    int32_t nChannel;
};
void Fields(Io& io, OrganizationLogicObject& r);

struct OrganizationDirectory
{
    uint32_t dwSize = sizeof(OrganizationDirectory);
    char szName[64];
    char szControlID[128];
};
void Fields(Io& io, OrganizationDirectory& r);

struct OrganizationNode
{
    uint32_t dwSize = sizeof(OrganizationNode);
    int32_t emNodeType;  // 0: a logic object, else a directory
    OrganizationLogicObject stuLogicObject;
    OrganizationDirectory stuDirectory;
};
void Fields(Io& io, OrganizationNode& r);

struct AddOrganizationNodeInfo
{
    uint32_t dwSize = sizeof(AddOrganizationNodeInfo);
    int32_t nPosition;
    OrganizationNode stuNode;
};
void Fields(Io& io, AddOrganizationNodeInfo& r);

struct AddOrganizationNodesParam
{
    std::string strPath;
    std::vector<AddOrganizationNodeInfo> stuNodes;
};
bool Fields(Io& io, AddOrganizationNodesParam& r);  // false: no path

struct AddOrganizationNodeResult
{
    uint32_t dwSize = sizeof(AddOrganizationNodeResult);
    int32_t nResult;
    char szPath[260];
};
void Fields(Io& io, AddOrganizationNodeResult& r);

struct AddOrganizationNodesResult
{
    std::vector<AddOrganizationNodeResult> stuNodes;
};
void Fields(Io& io, AddOrganizationNodesResult& r);

struct GetOrganizationNodesParam
{
    std::string strPath;
    int32_t nLevel;
};
void Fields(Io& io, GetOrganizationNodesParam& r);

struct OrganizationNodes
{
    std::vector<OrganizationNode> stuNodes;  // of all answers
};
void Fields(Io& io, OrganizationNodes& r);

struct SetOrganizationNodeParam
{
    std::string strPath;
    OrganizationNode stuNode;
};
void Fields(Io& io, SetOrganizationNodeParam& r);

struct DeleteOrganizationNodesParam
{
    std::vector<std::string> strPaths;
};
void Fields(Io& io, DeleteOrganizationNodesParam& r);

using CReqOrganizationInstance = Instance<"OrganizationManager.factory.instance">;
using CReqOrganizationDestroy = Request<"OrganizationManager.destroy">;
using CReqOrganizationAddNodes =
    Request<"OrganizationManager.addNodes", AddOrganizationNodesParam, AddOrganizationNodesResult>;
using CReqOrganizationGetNodes = Request<"OrganizationManager.getNodes", GetOrganizationNodesParam, OrganizationNodes>;
using CReqOrganizationSetNode = Request<"OrganizationManager.setNode", SetOrganizationNodeParam>;
using CReqOrganizationDeleteNodes = Request<"OrganizationManager.deleteNodes", DeleteOrganizationNodesParam>;

}  // namespace kt::devices
