// The device's configuration tables.
#pragma once

#include <string>
#include <vector>

#include "QXProtocolStack/Request.h"
#include "api/QorlixConfig.h"

void Fields(Qorlix::Json::Io& io, QX_RestoreConfigParam& restore);

namespace QX_QORLIX {

using CReqConfigInstance = Instance<"configManager.factory.instance">;
using CReqConfigDestroy = Request<"configManager.destroy">;
using CReqConfigManagerDeleteFile = Request<"configManager.deleteFile">;
using CReqConfigGetMemberNames =
    Request<"configManager.getMemberNames", Member<"name", std::string>, Member<"names", std::vector<std::string>>>;

// Back to the defaults; refused without a name.
class CReqRestoreConfig : public Request<"configManager.restore", QX_RestoreConfigParam>
{
protected:
    bool PackParams(Value& root) override;
};

enum ConfigWriteOption
{
    ConfigDelaySave = 1,
    ConfigWithoutLog = 2
};

// Reads or writes one table.
class CReqConfigEx : public IPDU
{
public:
    CReqConfigEx(const char* name, bool get);

    void SetChannel(int channel) { m_channel = channel; }  // below 0: none
    void SetTable(const char* jsonText);                   // to write; a text that is no JSON refuses the request
    void SetWriteOptions(int options) { m_writeOptions = options; }  // ConfigWriteOption
    int GetOptions() const { return m_options; }  // QX_CONFIG_..., what the device said to a written table

    // For an answer that was copied into the caller's buffer: adds the channel that the device left out. Returns the
    // length of the text, 0 when it is no JSON. Without room for the channel the buffer is emptied:
    // QX_ERROR_BUFFER_TOO_SMALL.
    int CompleteAnswerText(char* buffer, int bufferSize) const;

protected:
    bool PackParams(Value& root) override;
    int ParseResult(Value& root) override;

private:
    const bool m_get;
    const std::string m_name;
    int m_channel = -1;
    std::string m_table;
    int m_writeOptions = 0;
    int m_options = 0;
};

void CopyQueryConfigParam(const QX_QueryConfigParam* from, QX_QueryConfigParam* to);
void CopyQueryConfigResult(const QX_QueryConfigResult* from, QX_QueryConfigResult* to);
void CopySetupConfigParam(const QX_SetupConfigParam* from, QX_SetupConfigParam* to);
void CopySetupConfigResult(const QX_SetupConfigResult* from, QX_SetupConfigResult* to);
void CopyRestoreConfigParam(const QX_RestoreConfigParam* from, QX_RestoreConfigParam* to);

}  // namespace QX_QORLIX
