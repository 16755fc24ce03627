#include "modes/championship/custom/lobby/ChampionshipCustomRoomItemUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"

COMPONENT(ChampionshipCustomRoomItemUI)

void ChampionshipCustomRoomItemUI::Apply(const Shared<Championship::RoomInfo>& room) {
    roomInfo = room;
    SetActive(bool(room));
    if (!room) return;
    UIUtil::SetText(text_RoomNo, Texts::numberOfCup, room->roomID);
    UIUtil::SetText(text_Title, room->roomName);
    UIUtil::SetText(text_UserCount, "{0}/{1}", room->memberCount, room->maxMemberCount);
    UIUtil::SetActive(go_SecretIcon, room->isSecret);
    SetFee();
    UIUtil::SetText(text_TotalRound, "{0}", room->totalRoundNo);
    UIUtil::SetText(text_roundOf, Texts::soManyTeams, room->totalRoundOf);
    if (room->inningData) UIUtil::SetText(text_Inning, room->inningData->inningStringID);
    if (room->rosterData) UIUtil::SetText(text_UseDeck, room->rosterData->nameStringID);
    SetState();
    countdown.Watch(room->remainTimer);
    SetStartTime();
}

void ChampionshipCustomRoomItemUI::SetFee() {
    UIUtil::SetActive(go_Fee, roomInfo->joinFee > 0);
    UIUtil::SetText(label_FeeValue, Manage::Utility::GetNumberString(roomInfo->joinFee));
    Manage::Utility::SetMoneyIcon(sprite_FeeType, roomInfo->joinFeeType);
}

void ChampionshipCustomRoomItemUI::SetState() {
    using enum Championship::RoomState;
    switch (roomInfo->roomState) {
        case Recruit: return UIUtil::SetText(text_State, Texts::openForPlayers);
        case StartWait: return UIUtil::SetText(text_State, Texts::startsSoon);
        case PlayReady:
        case PlaySingle:
        case PlayBlock:
        case Reward: return UIUtil::SetText(text_State, Texts::cupIsRunning);
        default: return UIUtil::SetText(text_State, "");
    }
}

void ChampionshipCustomRoomItemUI::SetStartTime() {
    if (roomInfo->isPlaying())
        return UIUtil::SetText(text_StartTime, Texts::roundEndsIn,
                               Championship::Utility::GetRoundMatchName(roomInfo->roundOf, roomInfo->isDivision()),
                               countdown.text());
    const DateTime start = roomInfo->remainTimer.expireTime();
    UIUtil::SetText(text_StartTime, Texts::roundStartsAt, start.hour(), start.minute(), countdown.text());
}

void ChampionshipCustomRoomItemUI::OnFrame() {
    if (countdown.Update() != Countdown::Tick::None) SetStartTime();
}

void ChampionshipCustomRoomItemUI::OnClicked() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onEnterRoom(roomInfo->roomID);
}
