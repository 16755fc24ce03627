#pragma once
#include <vector>

#include "cards/PlayerStat.h"
#include "runtime/object/Shared.h"

class PlayerBase;

namespace Net {
struct CardTrainingResult {
    int cardUID = 0;
    int trainingType = 0;
    PlayerDetailStat detailStat = PlayerDetailStat::Max;
    int prevStat = 0, currStat = 0;
    int prevOverall = 0;
};

struct CardSkillLevelUpResult {
    int cardUID = 0;
    bool isSuccess = false;
    int slotIdx = 0, nextSkillTID = 0;
    int64_t useSkillPoint = 0;
};

struct CardEnhanceResult {
    int cardUID = 0;
    int prevCount = 0;  // its level before
    bool isSuccess = false, isRecovery = false;
};
}  // namespace Net

namespace MyClub {
// Cards that were given up for points.
struct GivenUp {
    Shared<PlayerBase> first;  // none when the club had none of them
    size_t count = 0;
    int64_t gained = 0, now = 0;
};

// What came of the club's last work of each kind on a card, for the boxes that show it.
struct CardResults {
    Net::CardTrainingResult training;
    Net::CardSkillLevelUpResult skillLevelUp;
    Net::CardEnhanceResult enhance;
    Shared<PlayerBase> beforeReset, beforeUpgrade;  // copies of the card; none when the club hasn't got it
    std::vector<int> recoveredUIDs;
    GivenUp givenUp;
};
}  // namespace MyClub
