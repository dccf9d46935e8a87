// Where a local player would decode, show and play one live view. There is none yet: nothing is drawn or heard.
#pragma once

#include <cstdint>

#include "frontend/Manager.h"

namespace QX_QORLIX {

class CVideoRender
{
public:
    // Below 0: failed.
    int SetWindow(uint64_t) { return 0; }
    int OpenDecoder(int, int) { return 0; }
    int CloseDecoder() { return 0; }

    int InputData(const char*, int) { return 1; }
    void SetDrawCallback(const CManager::DrawHook&, QX_HANDLE, QX_HANDLE) {}
    void SetDecodeCallback(const CManager::DecodeHook&, QX_HANDLE, QX_HANDLE) {}

    // 0: failed.
    int OpenSound() { return 1; }
    int CloseSound() { return 1; }
    int SetVolume(int) { return 1; }
    int SetVideoEffect(const uint8_t (&)[4]) { return 1; }
    int GetVideoEffect(uint8_t (&)[4]) { return 1; }
    int AdjustFluency(int) { return 0; }
    int CapturePicture(const char*) { return 0; }  // fails: there is no picture to save
    int StartAudioCapture() { return 0; }
    int StopAudioCapture() { return 0; }
};

}  // namespace QX_QORLIX
