#include "frontend/DeviceFunMdl.h"

namespace QX_QORLIX {

DeviceCall::DeviceCall(std::shared_ptr<CDevice> device) : m_device(std::move(device)) {}
DeviceCall::~DeviceCall() = default;
CDeviceFunMdl::CDeviceFunMdl(CManager* manager) : IFunMdl(manager) {}
CDeviceFunMdl::~CDeviceFunMdl() = default;
// clang-format off
DeviceCall CDeviceFunMdl::CheckDevice(QX_HANDLE) { return {}; }
int CDeviceFunMdl::SendAndWait(CDevice*, IPDU&, int, const char*, int) { return QX_ERROR_NOT_SUPPORTED; }
int CDeviceFunMdl::SendAndWaitWithBinary(CDevice*, IPDU&, int, const char*, int, bool) { return QX_ERROR_NOT_SUPPORTED; }
int CDeviceFunMdl::SendAndCopyAnswer(CDevice*, IPDU&, char*, int, int, const char*, int) { return QX_ERROR_NOT_SUPPORTED; }
int CDeviceFunMdl::SendAndCopyBinary(CDevice*, IPDU&, char*, int, int*, int, const char*, int) { return QX_ERROR_NOT_SUPPORTED; }
void CDeviceFunMdl::SendAsync(CDevice*, std::unique_ptr<IPDU>, int, RequestDone) {}
void CDeviceFunMdl::SendOnly(CDevice*, IPDU&) {}
bool CDeviceFunMdl::IsMethodSupported(CDevice*, const char*, int) { return false; }
QX_HANDLE CDeviceFunMdl::Login(const QX_LoginParam*, QX_LoginResult*) { return 0; }
int CDeviceFunMdl::Logout(QX_HANDLE) { return QX_ERROR_HANDLE; }
QX_HANDLE CDeviceFunMdl::StartLogin(const QX_StartLoginParam*, QX_SizeOnlyRecord*) { return 0; }
bool CDeviceFunMdl::StopLogin(QX_HANDLE) { return false; }
bool CDeviceFunMdl::CancelLoginTask(int) { return false; }
void CDeviceFunMdl::SetNetworkParam(const QX_NetworkParam*) {}
int CDeviceFunMdl::SetSecureTransmitKeyLength(const QX_SecureKeyLengthParam*, QX_SizeOnlyRecord*) { return QX_ERROR_NOT_SUPPORTED; }
int CDeviceFunMdl::TransmitInfo(CDevice*, const QX_TransmitInParam*, QX_TransmitOutParam*, int) { return QX_ERROR_NOT_SUPPORTED; }
int CDeviceFunMdl::GetDevSelfTest(CDevice*, const QX_DevSelfTestParam*, QX_DevSelfTestResult*, int) { return QX_ERROR_NOT_SUPPORTED; }
int CDeviceFunMdl::Init() { return 0; }
int CDeviceFunMdl::Cleanup() { return 0; }
void CDeviceFunMdl::HeartbeatAll() {}

}
