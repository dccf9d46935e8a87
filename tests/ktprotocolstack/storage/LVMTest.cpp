#include "ktprotocolstack/storage/LVM.h"

#include "tests/Echo.h"
#include "tests/ktprotocolstack/Requests.h"

using namespace kt;
using namespace kt::storage;

TEST(LVM, TellsItsSpace)
{
    Echo::ExpectAll<LvmInfoResult>();
    ExpectRequests({
        {Try<CReqLVMGetInfo>, "LVM.getInfo", R"({"name":"v"})",
         R"({"info":{"FreeSpace":10.5,"TotalSpace":1024,"State":"Ruined"}})",
         R"({"info":{"FreeSpace":10.5,"TotalSpace":1024.0,"State":"Ruined"}})"},
        {Try<CReqLVMGetInfo>, "LVM.getInfo", R"({"name":""})", R"({"info":{"FreeSpace":"1","State":"normal"}})",
         R"({"info":{"FreeSpace":0.0,"State":""}})"},
    });
    CReqLVMGetInfo get;
    EXPECT_EQ(Sent(get), R"(LVM.getInfo { "name" : "" })");
    EXPECT_EQ(get.out.dwSize, sizeof get.out);
    get.out.emState = 1;
    EXPECT_EQ(Receive(get, R"({"result":true})"), 0);
    EXPECT_EQ(get.out.emState, 0);
}
