// Texts that were cut to a number of bytes.
#pragma once

namespace Qorlix::Json {

// Cuts a UTF-8 sequence that has lost its end. Returns how far its lead byte stood from the last byte, 8: none.
int TrimIncompleteUtf8Tail(char* text, int len);

}  // namespace Qorlix::Json
