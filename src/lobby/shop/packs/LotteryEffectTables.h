#pragma once
#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

// What he holds in a shot. L and R name the hand.
ENUM(LotteryEffectEquip, None, Ball_L, Ball_R, Bat_L, Bat_R, RosinBag_L, RosinBag_R, Caught_L, Caught_R)

struct LotteryEffectListData {
    static constexpr int any = -1;

    int TID = 0;
    std::string animationName;
    int orderNo = 0;  // the shot, from 1; after the five of a pack those of the film room
    int isPitcher = 0;
    int isLeftHand = any, pitcherHand = any, isSpecialFace = any;
    int cameraTID = 0;
    float animationTime = 0;  // seconds
    LotteryEffectEquip equipType{};
    float ambientIntensity = 1, reflectionIntensity = 1;

    COLUMNS(TID, Skip(1), animationName, orderNo, isPitcher, isLeftHand, pitcherHand, isSpecialFace, cameraTID,
            animationTime, equipType, ambientIntensity, reflectionIntensity)
};

// The shots in which a pack presents a good player.
class LotteryEffectListTBL : public ListTable<LotteryEffectListTBL, LotteryEffectListData> {
public:
    // The first row that fits him.
    static Row<Data> GetData(int no, bool isPitcher, bool isLeftHand, bool isSpecialFace, int pitcherHand);
};

struct LotteryEffectCameraData {
    int TID = 0;
    std::string rescPath, rescName;  // its template

    COLUMNS(TID, Skip(1), rescPath, rescName)
};

class LotteryEffectCameraTBL
    : public KeyedTable<LotteryEffectCameraTBL, LotteryEffectCameraData, &LotteryEffectCameraData::TID> {};
