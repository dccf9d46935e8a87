// The certificates that a device keeps. Buffers behind pointers are the caller's.
#pragma once

#include "ktprotocolstack/base/Time.h"

namespace kt::access {

struct CertRequestParam
{
    uint32_t dwSize;
    int32_t nType;
    int32_t nForm;
    char szCountry[4];
    char szProvince[64];
    char szCity[64];
    char szArea[64];
    int32_t nNetworkType;
    int32_t nDigitalCertificateType;
    char szCommonName[160];
    char szOrganization[64];
    char szOrganizationUnit[64];
    int32_t nPubKeyType;
};
void Fields(Io& io, CertRequestParam& r);

struct CertRequestResultInfo
{
    uint32_t dwSize;
    int32_t nReqInfoLen;
    uint8_t byReqInfo[1600];
    char szSigInfo[1024];
    char szSigAlg[64];
    char szCACertSN[40];
    char szIssuer[512];
};
bool Fields(Io& io, CertRequestResultInfo& r);

struct CertImportParam
{
    uint32_t dwSize;
    int32_t nType;
    uint8_t* pCert;
    int32_t nCertLen;
    BOOL bActiveCert;
    char szUserName[64];
    int32_t nDigitalCertificateType;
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
    int32_t nType;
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
    uint32_t dwSize;
    int32_t nCertNum;
    CertInfo stuCert[8];
};
void Fields(Io& io, CertListInfo& r);

struct CrlImportParam
{
    uint32_t dwSize;
    int32_t nCRLLen;
    uint8_t* pCRL;
    int32_t nDigitalCertificateType;
};
bool Fields(Io& io, CrlImportParam& r);

}  // namespace kt::access
