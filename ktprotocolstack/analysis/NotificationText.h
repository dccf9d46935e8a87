// Reads a notification into a caller's record, without the object that subscribed.
#pragma once

#include <string>

#include "ktprotocolstack/base/Request.h"

namespace kt::analysis {

// False without a record, and for any other text than such a notification.
template <Literal method, class Notice, auto... ways>
bool ParseNotificationText(Notice* record, const std::string& text)
{
    Notification<method, Notice, ways...> notification;
    if (!record || notification.Deserialize(text.c_str(), 0) != 0) return false;
    *record = notification.out;
    return true;
}

}  // namespace kt::analysis
