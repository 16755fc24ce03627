#include "lobby/account/Union.h"

void User::Union::Reset() {
    UID = 0;
    name = "유니온 이름 필요";
    memberCount = 99;
    position = "캡짱";
    notice.clear();
}
