#include "facts/today/TodayModeUtility.h"

#include "cards/tables/PlayerTBL.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/today/TodayModeTables.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

namespace TodayModeUtility {
static int Season() { return TodayModeDefineTBL::GetData(TodayModeDefine::ONEPICK_SEARCH_YEAR); }

int GetTeamTIDByTeamGroupTID(int teamGroupTID) {
    auto team = TeamListTBL::GetDataByYear(teamGroupTID, Season());
    return team ? team->teamTID : 0;
}

int GetLivePlayerTIDtoCardTID(int playerTID) {
    if (playerTID <= 0) return 0;
    auto cards = PlayerTBL::FindPlayerTIDAndYear(playerTID, Season());
    for (auto kind : {TodayModeDefine::COMMON_LIVE_CARD_KIND, TodayModeDefine::COMMON_LIVE_CARD_KIND_SUB})
        for (auto& card : cards)
            if (card->cardKindTID == TodayModeDefineTBL::GetData(kind)) return card->cardTID;
    if (!cards.empty()) return cards[0]->cardTID;
    Log::Error(Format("[TODAY] not exist playerTID(uid) ({0})", playerTID));
    return 0;
}
}  // namespace TodayModeUtility
