// The certificates that a device keeps. Buffers behind pointers are the caller's.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::access {

inline constexpr NamedNumber kRequestTypes[] = {{"IdentityAuthCert", 1}, {"DataAuthCert", 2}};
using RequestType = Named<kRequestTypes, 0, ElseNothing>;

inline constexpr const char* kCertRequestNetworks[] = {"01", "02"};
using CertRequestNetwork = Named<kCertRequestNetworks, 0, ElseNothing>;

inline constexpr NamedNumber kCertRequestKinds[] = {{"GM", 1}, {"General", 2}};
using CertRequestKind = Named<kCertRequestKinds, 0, ElseNothing>;

struct CertRequestParam
{
    uint32_t dwSize = sizeof(CertRequestParam);
    RequestType nType;
    int32_t nForm;
    char szCountry[4];
    char szProvince[64];
    char szCity[64];
    char szArea[64];
    CertRequestNetwork nNetworkType;
    CertRequestKind nDigitalCertificateType;
    char szCommonName[160];
    char szOrganization[64];
    char szOrganizationUnit[64];
    int32_t nPubKeyType;
};
void Fields(Io& io, CertRequestParam& r);

struct CertRequestResultInfo
{
    uint32_t dwSize = sizeof(CertRequestResultInfo);
    int32_t nReqInfoLen;
    uint8_t byReqInfo[1600];
    char szSigInfo[1024];
    char szSigAlg[64];
    char szCACertSN[40];
    char szIssuer[512];
};
bool Fields(Io& io, CertRequestResultInfo& r);

inline constexpr const char* kCertImportTypes[] = {
    "", "CACert", "AdminCert", "IdentityAuthCert", "DataAuthCert", "RemoteIdentityAuthCert", "RemoteDataAuthCert"};
using CertImportType = Named<kCertImportTypes>;

struct CertImportParam
{
    uint32_t dwSize = sizeof(CertImportParam);
    CertImportType nType;
    uint8_t* pCert;
    int32_t nCertLen;
    BOOL bActiveCert;
    char szUserName[64];
    CertRequestKind nDigitalCertificateType;
    int32_t nKeyLen;
    uint8_t* pKey;
    uint8_t byKeyPassword[64];
    int32_t nKeyPasswordLen;
    int32_t nServerName[8];
    int32_t nServerNameNum;
};
bool Fields(Io& io, CertImportParam& r);  // only writes; false: something cannot be encoded

struct CertInfo
{
    CertImportType nType;
    DateTime stuEffectiveDate;
    DateTime stuExpirationDate;
    char szCertSN[40];
    char szDeviceIdentifier[160];
    char szRealCertSN[80];
    int32_t nPubKeyType;
    int32_t nCertUse;
    uint8_t byReserved[936];
};
void Fields(Io& io, CertInfo& r);

struct CertListInfo
{
    uint32_t dwSize = sizeof(CertListInfo);
    int32_t nCertNum;
    CertInfo stuCert[8];
};
void Fields(Io& io, CertListInfo& r);

struct CrlImportParam
{
    uint32_t dwSize = sizeof(CrlImportParam);
    int32_t nCRLLen;
    uint8_t* pCRL;
    CertRequestKind nDigitalCertificateType;
};
bool Fields(Io& io, CrlImportParam& r);

}  // namespace kt::access
