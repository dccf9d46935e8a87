#include "ktprotocolstack/access/DigitalCertificate.h"

#include <algorithm>
#include <span>

#include "Utils/Log.h"
#include "ktprotocolstack/base/Bytes.h"
#include "ktprotocolstack/base/Counted.h"

namespace kt::access {
namespace {

// The services that shall use the certificate. "General" means all of them, and is sent alone.
void Servers(Io& io, const CertImportParam& r)
{
    const std::span named(r.nServerName, std::min<size_t>(uint32_t(r.nServerNameNum), std::size(r.nServerName)));
    Value servers;
    for (const CertServerType server : named) {
        if (server.Is("General")) servers = Value();
        if (CertServerType::kTable.NameOf(server)) servers.append(server.Name());
        if (server.Is("General")) break;
    }
    if (!servers.isNull()) io("ServerName", servers);
}

}  // namespace

void Fields(Io& io, CertRequestParam& r)
{
    io("Type", r.nType)("Form", r.nForm)("Country", r.szCountry);
    io("Province", r.szProvince)("City", r.szCity)("Area", r.szArea);
    io("NetworkType", r.nNetworkType);
    io("DigitalCertificateType", r.nDigitalCertificateType);
    io("CommonName", r.szCommonName)("Organization", r.szOrganization)("OrganizationUnit", r.szOrganizationUnit);
    if (io.reads || r.nPubKeyType > 0) io.IfPresent("PubKeyType", PlusOne{r.nPubKeyType});
}

bool Fields(Io& io, CertRequestResultInfo& r)
{
    if (io.reads && io.In()["ReqInfo"].isNull()) return LOG_FAIL(false, "ReqInfo is null");
    if (!io.Accepts("ReqInfo", Bytes{r.byReqInfo, r.nReqInfoLen, sizeof r.byReqInfo})) return false;
    io("SigInfo", r.szSigInfo)("SigAlg", r.szSigAlg)("CACertSN", r.szCACertSN)("Issuer", r.szIssuer);
    return true;
}

bool Fields(Io& io, CertImportParam& r)
{
    if (io.reads) return false;
    io("Type", r.nType);
    if (!io.Accepts("Cert", Bytes{r.pCert, r.nCertLen})) return false;
    if (r.nType.Is("AdminCert")) io("UserName", r.szUserName);
    io("DigitalCertificateType", r.nDigitalCertificateType);
    if (!r.nDigitalCertificateType.Is("General")) return true;
    if (r.nKeyLen > 0 && !io.Accepts("Key", Bytes{r.pKey, r.nKeyLen})) return false;
    const Bytes password{r.byKeyPassword, r.nKeyPasswordLen, sizeof r.byKeyPassword};
    if (r.nKeyPasswordLen > 0 && !io.Accepts("KeyPassword", password)) return false;
    Servers(io, r);
    io("ActiveCert", r.bActiveCert);
    return true;
}

void Fields(Io& io, CertInfo& r)
{
    io("Type", r.nType)("EffectiveDate", r.stuEffectiveDate)("ExpirationDate", r.stuExpirationDate);
    io("CertSN", r.szCertSN)("DeviceIdentifier", r.szDeviceIdentifier)("RealCertSN", r.szRealCertSN);
    if (io.reads) r.nPubKeyType = 0;  // not every device gives it
    io.Optional("PubKeyType", PlusOne{r.nPubKeyType})("CertUse", r.nCertUse);
}

void Fields(Io& io, CertListInfo& r)
{
    io("List", Counted{r.nCertNum, r.stuCert});
}

bool Fields(Io& io, CrlImportParam& r)
{
    io("DigitalCertificateType", r.nDigitalCertificateType);
    return io.Accepts("CRL", Bytes{r.pCRL, r.nCRLLen});
}

}  // namespace kt::access
