// Rights, groups and users of a device's user management as text: items joined by "&&", their fields by ":", the ids of
// rights by ",".
#pragma once

#include <cstdint>

namespace Qorlix::Utils {

struct RightItem
{
    int dwId;
    char szName[32];
    char szMemo[32];
};

struct RightItemEx
{
    uint32_t dwSize;
    int dwId;
    char szName[32];
    char szMemo[32];
};
static_assert(sizeof(RightItemEx) == 72);

struct GroupItem
{
    int dwId;
    char szName[8];
    int nRightCount;
    int dwRightIds[100];
    char szMemo[32];
};

struct UserItem
{
    int dwId;
    int dwGroupId;
    char szName[8];
    char szPassword[8];
    int nRightCount;
    int dwRightIds[100];
    char szMemo[32];
    int nSpecialFlag;
};

struct GroupRecord
{
    int dwId;
    char szName[16];
    int nRightCount;
    int dwRightIds[100];
    char szMemo[32];
};

struct UserRecord
{
    int dwId;
    int dwGroupId;
    char szName[16];
    char szPassword[16];
    int nRightCount;
    int dwRightIds[100];
    char szMemo[32];
    int nSpecialFlag;
};

struct GroupRecordEx
{
    uint32_t dwSize;
    int dwId;
    char szName[16];
    int nRightCount;
    int dwRightIds[1024];
    char szMemo[32];
};

template <int nRights>
struct GroupRecordOf
{
    uint32_t dwSize;
    int dwId;
    char szName[128];
    int nRightCount;
    int dwRightIds[nRights];
    char szMemo[32];
};

template <int nRights, int nReserved>
struct UserRecordOf
{
    uint32_t dwSize;
    int dwId;
    int dwGroupId;
    char szName[128];
    char szPassword[128];
    int nRightCount;
    int dwRightIds[nRights];
    char szMemo[32];
    int nSpecialFlag;
    char byReserved[nReserved];
};

using GroupRecord320 = GroupRecordOf<320>;
using GroupRecord1024 = GroupRecordOf<1024>;
struct GroupRecord3072 : GroupRecordOf<3072>
{
    char byReserved[4];
};
using UserRecord320 = UserRecordOf<320, 32>;
using UserRecord1024 = UserRecordOf<1024, 32>;
using UserRecord3072 = UserRecordOf<3072, 28>;
static_assert(sizeof(GroupRecord320) == 1452 && sizeof(GroupRecord1024) == 4268 && sizeof(GroupRecord3072) == 12464);
static_assert(sizeof(UserRecord320) == 1620 && sizeof(UserRecord1024) == 4436 && sizeof(UserRecord3072) == 12624);

// Lists with a terminator; bufLen only has to be positive. Callers hand in cleared records. dwListLength is set before
// the items are read, so after a failure it includes the item that failed and those after it. overflow (may be null)
// receives the number of items that had no room, 255 at most; it is unchanged when there are none.

// 0, QX_ERROR_PARAMETER or QX_ERROR_ANSWER.
int ParseRightItemEx(const char* buf, int bufLen, RightItemEx* rItem, int* dwListLength, int ignored, int maxCount,
                     unsigned char* overflow);
int ParseRightItem(const char* text, int len, RightItem* rItem);  // one item; a full field has no terminator

// 0 or -1. The longest name and password are at most 127 characters, whatever the caller allows.
int ParseGroupList320(const char* buf, int bufLen, GroupRecord320* gpIterm, int* dwListLength, int nMaxLength,
                      int maxRights);  // room for 20
int ParseGroupList1024(const char* buf, int bufLen, GroupRecord1024* gpIterm, int* dwListLength, int nMaxPWLen,
                       int maxRights, unsigned char* overflow, int maxItems);
int ParseGroupList3072(const char* buf, int bufLen, GroupRecord3072* gpIterm, int* dwListLength, int nMaxPWLen,
                       int maxRights, unsigned char* overflow, int maxItems);
// special: whether the last user had the field of that name.
int ParseUserList320(const char* buf, int bufLen, UserRecord320* urItem, int* dwListLength, int* special,
                     int nMaxLength, int nMaxPWLen, int maxRights);  // room for 200
int ParseUserList1024(const char* buf, int bufLen, UserRecord1024* urItem, int* dwListLength, int* special,
                      int nMaxLength, int nMaxPWLen, int maxRights, unsigned char* overflow, int maxItems);
int ParseUserList3072(const char* buf, int bufLen, UserRecord3072* urItem, int* dwListLength, int* special,
                      int nMaxLength, int nMaxPWLen, int maxRights, unsigned char* overflow, int maxItems);

// The compact form: exactly len bytes, 0 or -1. kind 0 reads up to 100 RightItem, 1 up to 20 GroupItem, 2 up to 200
// UserItem; a last right item that is refused gives QX_ERROR_ANSWER.
int ParseCompactItemList(int kind, const char* buf, int bufLen, void* items, int* count, int* special);
int ParseGroupItem(const char* text, int len, GroupItem* item);
int ParseUserItem(const char* text, int len, UserItem* item, int* special);
int ParseRightIdList(const char* text, int len, int* ids, int* count);  // room for 100

// Texts of user operations, without a terminator: 0, or -1 when something is refused or has no room; outLen is then not
// written.
//   op 0 add a group, 1 delete it, 2 change it, 3 add a user, 4 delete it, 5 change it, 6 change its password.
// subParam is the old state (2, 5 and 6). special 1 writes the user's special flag.
//   recordVersion 1: GroupRecordEx and UserRecord1024; 2: GroupRecord1024 and UserRecord;
//   3: GroupRecord3072 and UserRecord3072; else GroupRecord and UserRecord.
int BuildUserOperationText(int op, const void* opParam, const void* subParam, char* buf, int* outLen, int bufLen,
                           int nMaxLength, int nMaxPWLen, long long special, int recordVersion);
int BuildCompactUserOperationText(int op, const void* opParam, const void* subParam, char* buf, int* outLen, int bufLen,
                                  long long special);  // GroupItem and UserItem
int FormatRightIdList(char* out, const int* ids, int count, int* outLen, int capacity);

// Into a cleared GroupRecord3072 from 1: GroupRecord, 3: GroupRecordEx, 4: GroupRecord1024;
// into a cleared UserRecord3072 from 2: UserRecord, 5: UserRecord1024.
void ConvertUserGroupRecord(int kind, void* out, const void* in);

// Between two versions of the record: what both sizes reach.
void CopyGroupRecord1024(const GroupRecord1024* src, GroupRecord1024* dst);
void CopyGroupRecord320(const GroupRecord320* src, GroupRecord320* dst);

}  // namespace Qorlix::Utils
