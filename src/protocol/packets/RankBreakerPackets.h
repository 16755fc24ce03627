#pragma once
#include "net/wire/Fields.h"

namespace Net {
struct R_MAINSCENE_RANKERBREAK {
    PACKET(PROTOCOL_TYPE::R_MAINSCENE_RANKERBREAK)
};
struct A_MAINSCENE_RANKERBREAK {
    int32_t seasonNo = 0, remainStartSecond = 0;
    uint8_t rankerType = 0;
    int32_t rankerValue = 0;
    std::string rankerAccountName;
    std::vector<int32_t> markUsers;
    PACKET(PROTOCOL_TYPE::A_MAINSCENE_RANKERBREAK, seasonNo, remainStartSecond, rankerType, rankerValue,
           rankerAccountName, markUsers)
};
}  // namespace Net
