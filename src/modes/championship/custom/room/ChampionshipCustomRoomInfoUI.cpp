#include "modes/championship/custom/room/ChampionshipCustomRoomInfoUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/championship/ChampionshipUtility.h"
#include "modes/championship/custom/lobby/Pin.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipRooms.h"
#include "ui/UIUtil.h"

COMPONENT(ChampionshipCustomRoomInfoUI)

using Championship::RoomState;

namespace {
// When what it tells of happens: running games go on when nobody may begin any more.
ExpireTimer EndOf(const Championship::RoomInfo& room) {
    const bool isBeforeBlock = room.roomState == RoomState::TryoutPlay || room.roomState == RoomState::PlayReady ||
                               room.roomState == RoomState::PlaySingle;
    return isBeforeBlock ? ExpireTimer::FromSeconds(room.remainSec() - room.playBlockTerm) : room.remainTimer;
}

bool WaitsForPlayer(const Championship::RoomInfo& room) {
    return room.champType == Championship::ChampMode::Official && !room.isJoinRoom;
}
}  // namespace

void ChampionshipCustomRoomInfoUI::Apply(const Shared<Championship::RoomInfo>& room) {
    roomInfo = room;
    if (!room) return;
    ApplyRoomBase();
    ApplyPassword();
    WatchState();
}

void ChampionshipCustomRoomInfoUI::ApplyRoomBase() {
    const Championship::RoomInfo& room = *roomInfo;
    UIUtil::SetText(label_RoomNo, Texts::numberOfCup, room.roomID);
    if (room.champType == Championship::ChampMode::Official)
        UIUtil::SetText(label_RoomName, room.roomName);
    else
        UIUtil::SetText(label_RoomName, "{0} ({1}/{2})", room.roomName, room.memberCount, room.maxMemberCount);
    if (room.rosterData) UIUtil::SetText(label_UseDeck, room.rosterData->nameStringID);
    if (room.inningData) UIUtil::SetText(label_Inning, room.inningData->inningStringID);
    UIUtil::SetText(label_Round, Texts::soManyTeams, room.totalRoundOf);
}

void ChampionshipCustomRoomInfoUI::ApplyPassword() {
    UIUtil::SetActive(sprite_SecretIcon, roomInfo->isSecret);
    if (roomInfo->isSecret && isShowPassword)
        UIUtil::SetText(label_Password, Championship::ToPin(roomInfo->password));
    else
        UIUtil::SetText(label_Password, roomInfo->isSecret ? Texts::neededToJoin : Texts::askedNothing);
}

void ChampionshipCustomRoomInfoUI::WatchState() {
    shownState = roomInfo->roomState;
    countdown.Watch(EndOf(*roomInfo));
    RefreshTimer();
}

void ChampionshipCustomRoomInfoUI::RefreshTimer() {
    const DateTime end = EndOf(*roomInfo).expireTime();
    auto tell = [&](int stateID, int timerID) {
        UIUtil::SetText(label_RoomState, stateID,
                        Championship::Utility::GetRoundMatchName(roomInfo->roundOf, roomInfo->isDivision()));
        if (timerID == Texts::timeLeftInRoom)
            UIUtil::SetText(label_RoomTimer, timerID, countdown.text());
        else
            UIUtil::SetText(label_RoomTimer, timerID, end.hour(), end.minute(), countdown.text());
    };
    switch (roomInfo->roomState) {
        case RoomState::Recruit:
            return tell(
                roomInfo->memberCount < roomInfo->maxMemberCount ? Texts::lookingForPlayers : Texts::everybodyIsHere,
                WaitsForPlayer(*roomInfo) ? Texts::startsOnceYouJoin : Texts::timeLeftInRoom);
        case RoomState::StartWait: return tell(Texts::startsSoon, Texts::timeLeftInRoom);
        case RoomState::TryoutPlay: return tell(Texts::tryouts, Texts::beginByAndTimeLeft);
        case RoomState::TryoutBlock: return tell(Texts::tryoutsLastGames, Texts::timeLeftInRoom);
        case RoomState::TryoutReward: return tell(Texts::tryoutsAreOver, Texts::timeLeftInRoom);
        case RoomState::PlayReady:
        case RoomState::PlaySingle: return tell(Texts::roundOfCup, Texts::beginByAndTimeLeft);
        case RoomState::PlayBlock: return tell(Texts::lastMatches, Texts::untilAndTimeLeft);
        case RoomState::Reward: return tell(Texts::customCupOver, Texts::roomClosesAt);
        default: UIUtil::SetText(label_RoomState, ""), UIUtil::SetText(label_RoomTimer, "");
    }
}

void ChampionshipCustomRoomInfoUI::OnFrame() {
    if (!roomInfo) return;
    if (roomInfo->roomState != shownState)
        WatchState();
    else if (countdown.Update() != Countdown::Tick::None)
        RefreshTimer();
}
