// Requests that are authorised by a password: io("authN", PasswordAuth{r.password})
#pragma once

#include "ktprotocolstack/base/Request.h"

namespace kt {

template <class Text>
struct PasswordAuth
{
    Text& password;
};
template <class Text>
PasswordAuth(Text&) -> PasswordAuth<Text>;

template <class Text>
void Fields(Io& io, const PasswordAuth<Text>& authentication)
{
    if (!io.reads) io.Out()["mode"] = "pwd";
    io("password", authentication.password);
}

}  // namespace kt
