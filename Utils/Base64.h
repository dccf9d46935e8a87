// Base64 with the standard alphabet and "=" padding, no line breaks. Buffers must have the sizes that are given here.
#pragma once

namespace Qorlix::Utils {

int Base64EncodedSize(int len);                        // with the terminating 0
int Base64Encode(char* out, const char* in, int len);  // characters written, the terminating 0 included
int Base64DecodedSize(const char* text);               // with a terminating 0
int Base64Decode(char* out, const char* text);         // bytes; the text ends at the first foreign character

}  // namespace Qorlix::Utils
