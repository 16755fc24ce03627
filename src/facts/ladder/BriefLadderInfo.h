#pragma once
#include "net/wire/Fields.h"

namespace Net {
// The best of both ladders.
struct BriefLadderInfo {
    struct RankInfo {
        int32_t gameIndex = 0;  // the account
        std::string userName;
        int32_t ladderRank = 0, emblemTID = 0, point = 0;
        WIRE(gameIndex, userName, ladderRank, emblemTID, point)
    };

    std::vector<RankInfo> lstActionRankInfo, lstHighlightRankInfo;
};
}  // namespace Net
