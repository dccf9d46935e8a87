// The certificates that a device keeps. The caller allocates the buffers behind pointers.
#pragma once

#include <vector>

#include "ktprotocolstack/base/Time.h"

namespace kt::access {

inline constexpr NamedNumber kCertRequestTypes[] = {{"IdentityAuthCert", 1}, {"DataAuthCert", 2}};
using CertRequestType = Named<kCertRequestTypes, 0, ElseNothing>;

inline constexpr const char* kCertNetworkTypes[] = {"01", "02"};
using CertNetworkType = Named<kCertNetworkTypes, 0, ElseNothing>;

inline constexpr NamedNumber kDigitalCertificateTypes[] = {{"GM", 1}, {"General", 2}};
using DigitalCertificateType = Named<kDigitalCertificateTypes, 0, ElseNothing>;

struct CertRequestParam
{
    uint32_t dwSize = sizeof(CertRequestParam);
    CertRequestType nType;
    int32_t nForm;
    char szCountry[4];
    char szProvince[64];
    char szCity[64];
    char szArea[64];
    CertNetworkType nNetworkType;
    DigitalCertificateType nDigitalCertificateType;
    char szCommonName[160];
    char szOrganization[64];
    char szOrganizationUnit[64];
    int32_t nPubKeyType;  // one above the device's number, 0: none
};
void Fields(Io& io, CertRequestParam& r);
inline constexpr auto PackCertRequestParam = &PackRecord<CertRequestParam>;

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
inline constexpr auto ParseCertRequestResult = &ParseRecord<CertRequestResultInfo>;

inline constexpr const char* kCertificateTypes[] = {
    "", "CACert", "AdminCert", "IdentityAuthCert", "DataAuthCert", "RemoteIdentityAuthCert", "RemoteDataAuthCert"};
using CertificateType = Named<kCertificateTypes>;

inline constexpr const char* kCertServerTypes[] = {"General", "802.1x", "HTTPs"};
using CertServerType = Named<kCertServerTypes>;

struct CertImportParam
{
    uint32_t dwSize = sizeof(CertImportParam);
    CertificateType nType;
    uint8_t* pCert;
    int32_t nCertLen;
    BOOL bActiveCert;
    char szUserName[64];
    DigitalCertificateType nDigitalCertificateType;
    int32_t nKeyLen;
    uint8_t* pKey;
    uint8_t byKeyPassword[64];
    int32_t nKeyPasswordLen;
    CertServerType nServerName[8];
    int32_t nServerNameNum;
};
bool Fields(Io& io, CertImportParam& r);  // only writes; false: something cannot be encoded
inline constexpr auto PackCertImportParam = &PackRecord<CertImportParam>;

struct CertInfo
{
    CertificateType nType;
    DateTime stuEffectiveDate;
    DateTime stuExpirationDate;
    char szCertSN[40];
    char szDeviceIdentifier[160];
    char szRealCertSN[80];
    int32_t nPubKeyType;  // one above the device's number, 0: none
    int32_t nCertUse;
    uint8_t byReserved[936];
};
void Fields(Io& io, CertInfo& r);

struct CertListInfo
{
    uint32_t dwSize = sizeof(CertListInfo);
    int32_t nCertNum;
    std::vector<CertInfo> stuCert;
};
void Fields(Io& io, CertListInfo& r);
inline constexpr auto ParseCertList = &ParseRecord<CertListInfo>;

struct CrlImportParam
{
    uint32_t dwSize = sizeof(CrlImportParam);
    int32_t nCRLLen;
    uint8_t* pCRL;
    DigitalCertificateType nDigitalCertificateType;
};
bool Fields(Io& io, CrlImportParam& r);
inline constexpr auto PackCrlImportParam = &PackRecord<CrlImportParam>;

}  // namespace kt::access
