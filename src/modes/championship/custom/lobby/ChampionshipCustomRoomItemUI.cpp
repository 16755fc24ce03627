#include "modes/championship/custom/lobby/ChampionshipCustomRoomItemUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipCustomRoomItemUI)

void ChampionshipCustomRoomItemUI::Apply(const Shared<Championship::RoomInfo>& room) {
    constexpr int number = 950018, teams = 950042;
    roomInfo = room;
    SetActive(bool(room));
    if (!room) return;
    UIUtil::SetText(text_RoomNo, number, room->roomID);
    UIUtil::SetText(text_Title, room->roomName);
    UIUtil::SetText(text_UserCount, "{0}/{1}", room->memberCount, room->maxMemberCount);
    UIUtil::SetActive(go_SecretIcon, room->isSecret);
    UIUtil::SetText(text_roundOf, teams, room->totalRoundOf);
    if (room->inningData) UIUtil::SetText(text_Inning, room->inningData->inningStringID);
    if (room->rosterData) UIUtil::SetText(text_UseDeck, room->rosterData->nameStringID);
    SetState();
    countdown.Watch(room->remainTimer);
    SetStartTime();
}

void ChampionshipCustomRoomItemUI::SetState() {
    constexpr int recruits = 950005, startsSoon = 950111, isRunning = 950006;
    using enum Championship::RoomState;
    switch (roomInfo->roomState) {
        case Recruit: return UIUtil::SetText(text_State, recruits);
        case StartWait: return UIUtil::SetText(text_State, startsSoon);
        case PlayReady:
        case PlaySingle:
        case PlayBlock:
        case Reward: return UIUtil::SetText(text_State, isRunning);
        default: return UIUtil::SetText(text_State, "");
    }
}

void ChampionshipCustomRoomItemUI::SetStartTime() {
    constexpr int startsAt = 950082, roundEndsIn = 950083;
    if (roomInfo->isPlaying())
        return UIUtil::SetText(text_StartTime, roundEndsIn,
                               Championship::Utility::GetRoundMatchName(roomInfo->roundOf, roomInfo->isDivision()),
                               countdown.text());
    const DateTime start = roomInfo->remainTimer.expireTime();
    UIUtil::SetText(text_StartTime, startsAt, start.hour(), start.minute(), countdown.text());
}

void ChampionshipCustomRoomItemUI::OnFrame() {
    if (countdown.Update() != Countdown::Tick::None) SetStartTime();
}

void ChampionshipCustomRoomItemUI::OnClicked() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onEnterRoom(roomInfo->roomID);
}
