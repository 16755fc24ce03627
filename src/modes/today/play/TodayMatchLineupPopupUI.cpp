/*
 * Fills a popup with the starters and batting orders of one game, found by its key in the live
 * details. Open does the whole job: it looks the game up, hands each club to a StartPitcherInfo,
 * and walks the rows, giving each the away and home batter of the same place. Missing players
 * travel as null pointers down to PlayerInfo, which decides how they look.
 */
#include "modes/today/play/TodayMatchLineupPopupUI.h"

#include "cards/utility/PlayerUtility.h"
#include "facts/today/TodayModeManager.h"
#include "facts/today/TodayModeUtility.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/play/TodayMatchLineupItemUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

RECORD(TodayMatchLineupPopupUI::StartPitcherInfo)
RECORD(TodayMatchLineupItemUI::PlayerInfo)
COMPONENT(TodayMatchLineupPopupUI)
COMPONENT(TodayMatchLineupItemUI)
POPUP(TodayMatchLineupPopupUI, 59, Popup::Page, 950, UIResc(14023))

using Today::TodayModePlayerData;

void TodayMatchLineupItemUI::PlayerInfo::Apply(const TodayModePlayerData* player) const {
    // Null and a zero cardTID are treated alike. Position and record are hidden then, so that no
    // text from an earlier game stays beside the dash.
    const bool isKnown = player && player->cardTID;
    UIUtil::SetText(label_PlayerName, isKnown ? Manage::Utility::GetPlayerNameText(player->cardTID) : "-");
    UIUtil::SetActive(label_Position, isKnown);
    UIUtil::SetActive(label_Record, isKnown);
    if (!isKnown) return;
    UIUtil::SetText(label_Position, Manage::Utility::GetPositionNameENG(player->playerPosition));
    UIUtil::SetText(label_Record, "{0:.000}", player->liveRecord[+PlayerBaseRecord::AVG]);
}

void TodayMatchLineupItemUI::Apply(int order, const TodayModePlayerData* awayPlayer,
                                   const TodayModePlayerData* homePlayer) {
    UIUtil::SetText(label_order, "{0}", order);
    away.Apply(awayPlayer);
    home.Apply(homePlayer);
}

void TodayMatchLineupPopupUI::StartPitcherInfo::Apply(const Today::TeamDetailInfo& club) const {
    const TodayModePlayerData* starter = club.roster.startPitcher();
    const bool isKnown = starter && starter->cardTID;
    TodayModeUtility::SetTeamName(label_TeamName, club.teamTID);
    TodayModeUtility::SetTeamEmblem430(sprite_TeamEmblem, club.teamTID);
    UIUtil::SetText(label_PlayerName, isKnown ? Manage::Utility::GetPlayerNameText(starter->cardTID) : "-");
    // Unlike a batter's, this label stays visible for an unknown starter and reads 0.00.
    UIUtil::SetText(label_Record, "{0:0.00}", isKnown ? starter->liveRecord[+PlayerBaseRecord::ERA] : 0);
}

void TodayMatchLineupPopupUI::Open(const std::string& gameKey) {
    auto* game = DataCenter::Inst::todayMgr->live.matchDetailInfoMgr.Get(gameKey);
    // Tested before the popup is opened, so an unknown key brings up nothing.
    if (!game) return;
    auto popup = MainUI::Open<TodayMatchLineupPopupUI>(UI::TodayMatchLineupPopupUI);
    popup->awayStartPitcher.Apply(game->away);
    popup->homeStartPitcher.Apply(game->home);
    // Held in locals until the loop ends, because the rows are given pointers into them.
    const auto away = game->away.roster.batters(), home = game->home.roster.batters();
    // A place past the end gives null instead of an invalid pointer: with 8 batters, place 8 is
    // null and row 9 shows a dash. The number of rows sets the limit, so batters beyond it aren't
    // shown.
    auto at = [](auto& batters, size_t place) { return place < batters.size() ? &batters[place] : nullptr; };
    for (size_t place = 0; auto& item : popup->items) {
        item->Apply(int(place) + 1, at(away, place), at(home, place));
        ++place;
    }
}

void TodayMatchLineupPopupUI::Close() { MainUI::InactiveUI(UI::TodayMatchLineupPopupUI); }
