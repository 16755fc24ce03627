/*
 * Fills one page of the list of official championships, or hides it when there is no room for it.
 * The description and the reward go to panels of their own; the join state and the entry limits
 * are worked out here. The join state depends on the ChampionshipManager as well as on the room,
 * so a page has to be applied again once the player has joined a cup, even if its room is
 * unchanged.
 */
#include "modes/championship/official/lobby/ChampionshipOfficialLobbyListItemUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipLimits.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/tables/ChampionshipTeamTables.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomInfoUI.h"
#include "modes/championship/official/ChampionshipWinnerRewardUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipOfficials.h"
#include "texts/ChampionshipTeams.h"
#include "ui/ToolTipUI.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(ChampionshipOfficialLobbyListItemUI)

using Manage::Utility::GetString;

void ChampionshipOfficialLobbyListItemUI::Apply(const Shared<Championship::RoomInfo>& room) {
    SetActive(bool(room));
    if (!room) return;
    ui_RoomInfo->Apply(room);
    ui_Reward->Apply(room->rewards);
    ApplyJoinState(*room);
    ApplyRoomLimit(*room);
}

ChampionshipOfficialLobbyListItemUI::JoinState ChampionshipOfficialLobbyListItemUI::JoinStateOf(
    const Championship::RoomInfo& room) {
    const auto& cups = ChampionshipManager::Inst();
    // His own cup is asked for first. Otherwise it would count as CantJoin, because isJoinRoom
    // speaks of any cup and his may no longer be waiting.
    if (cups.joinInfo.officialID == room.tryout.UID) return JoinState::Joining;
    return room.isWaiting() && !cups.isJoinRoom() ? JoinState::Joinable : JoinState::CantJoin;
}

void ChampionshipOfficialLobbyListItemUI::ApplyJoinState(const Championship::RoomInfo& room) {
    // Indexed by JoinState, so the texts must stay in the order of its values.
    constexpr int texts[] = {Texts::youreIn, Texts::openToYou, Texts::youCantJoinNow};
    const JoinState state = JoinStateOf(room);
    // A waiting room is refused only when he is in some other cup, as JoinStateOf would otherwise
    // have said Joinable. He is then told that reason instead of the general text.
    const bool isElsewhere = state == JoinState::CantJoin && room.isWaiting();
    UIUtil::SetText(label_JoinState, isElsewhere ? Texts::youreInAnotherCup : texts[int(state)]);
    // The colours follow one another from Custom0: Joinable, which is 1, takes the one after it. A
    // new state needs both a colour and a text in the same place.
    color_JoinState->SetColor(ColorSetter::State(+ColorSetter::State::Custom0 + int(state)));
}

// Each limit says what it means while it is pressed.
void ChampionshipOfficialLobbyListItemUI::ApplyRoomLimit(const Championship::RoomInfo& room) {
    constexpr int noLimit = Texts::noLimit, nothingAsked = Texts::everybodyIsWelcome,
                  averageAsked = Texts::averageAsked;  // and the others after it
    if (room.joinLimitName.empty())
        UIUtil::SetText(label_JoinLimit, noLimit);
    else
        UIUtil::SetText(label_JoinLimit, room.joinLimitName);
    for (int i = 0; i < int(label_Limits.size()); ++i) {
        // The position of the label is the limit's type, so the three labels must be laid out in
        // the order of that enum.
        const auto type = Championship::Limit::Type(i);
        const auto condition = ChampionshipLineupConditionTBL::GetData(room.limits.Get(type));
        UIUtil::SetActive(ui_LimitToolTips[size_t(i)], condition && !room.joinLimitName.empty());
        // Where nothing is asked, the label falls back to the name of the limit's type.
        UIUtil::SetText(label_Limits[size_t(i)],
                        condition ? GetString(condition->nameID) : Championship::Utility::GetTypeName(type));
        if (condition)
            ui_LimitToolTips[size_t(i)]->SetString(averageAsked + i, GetString(condition->toolTipID));
        else
            ui_LimitToolTips[size_t(i)]->SetString(nothingAsked);
    }
}
