/*
 * Chooses, counts, reports and claims the goals of a club's modes, all of which live in the
 * PlayMissionManager. FillMissions chooses them and tells the service; during a match SetCount
 * changes one and sends an update. EndMatch sends the last update and sets answersBeforeClaim,
 * which OnSucceedUpdate counts down until OnRequestReward claims what is cleared. The screens read
 * the same slots through the getters.
 */
#include "match/missions/PlayMissionPresenter.h"

#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "match/data/Team.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/missions/PlayMissionDetailBoxUI.h"
#include "protocol/missions/PlayMissions.h"
#include "runtime/base/Clock.h"
#include "runtime/device/KeyValueStore.h"

namespace PlayMissionPresenter {
namespace {
using Mission::Play::MissionType, Mission::Play::PKT_NotifyParam;
using Mission::Play::Utility::ContentsTypeToGameType;
using namespace Net::GProtocol;

PlayMissionManager& Manager() { return MissionManager::Inst().playMissionMgr; }

// Without a valid match there is no mode to look goals up in.
ContentsType CurrentContents() {
    return Match::Instance::isValid() ? ConvertContentsType(Match::Instance::gameMgr->gameSubMode())
                                      : ContentsType::None;
}

std::vector<PKT_NotifyParam> ConvertToNotifyParams(const std::vector<PlayMissionItem>& items) {
    std::vector<PKT_NotifyParam> list;
    for (auto& item : items) list.push_back({item.TID(), item.targetCardUID, item.currentCount});
    return list;
}

// Sends one message for each entry of the list, whichever mode was changed.
void OnNotifyUpdate() {
    for (auto& mission : Manager().missionList)
        OnSend_N_MISSION_INGAME_LIST(ContentsTypeToGameType(mission.contentsType),
                                     ConvertToNotifyParams(mission.items));
}

void OnRequestReward() {
    for (auto& mission : Manager().missionList) {
        std::vector<PlayMissionItem> cleared;
        for (auto& item : mission.items) {
            // The kept item is locked before it is copied, so the slot itself is marked and not
            // just the copy that is sent. An entry with nothing cleared still sends its empty
            // list.
            if (item.state() != MissionItem::State::Clear) continue;
            item.CompleteLock();
            cleared.push_back(item);
        }
        OnSend_N_MISSION_INGAME_REWARD(ContentsTypeToGameType(mission.contentsType), ConvertToNotifyParams(cleared));
    }
}

// True once a day for each mode.
bool TakeTodaysOpening(ContentsType contentsType) {
    auto& settings = KeyValueStore::Settings();
    const std::string name(NameOf(contentsType));
    const std::string dayKey = name + "_OpenPlayMissionPopupFlag", openedKey = name + "_OpenPlayMissionPopupOpen";
    const int today = int(Clock::Now().ticks / TimeSpan::perDay);
    // The flag counts only for the day stored beside it. Opened on day 100, a second call that day
    // returns false; on day 101 the stored 100 no longer fits and it returns true. With no day
    // stored, the default leaves the decision to the flag.
    const bool wasOpened = settings.GetInt(dayKey, today) == today && settings.GetInt(openedKey) == 1;
    settings.SetInt(dayKey, today);
    settings.SetInt(openedKey, 1);
    return !wasOpened;
}
}  // namespace

ContentsType ConvertContentsType(Match::GameSubMode subMode) {
    if (subMode == Match::GameSubMode::MyClub_Season) return ContentsType::MyClubSeason;
    return subMode == Match::GameSubMode::MyClub_Ladder ? ContentsType::MyClubVersusAction : ContentsType::None;
}

// Wider than the lock the functions below ask for. When ContentsLock alone is shut, goals are
// still filled, counted and sent.
bool lockPlayMission() {
    constexpr int playMissions = 90050500;
    return Manager().lockPlayMission() || ContentsLock::IsLock(playMissions);
}

void FillMissions(ContentsType contentsType, std::initializer_list<MissionType> missionTypes) {
    if (Manager().lockPlayMission()) return;
    // A mode may have no entry for a kind, which is then passed over.
    for (auto type : missionTypes)
        if (auto* mission = Manager().GetMission(contentsType, type)) mission->GenerateMissions();
    OnNotifyUpdate();
}

// The order matters. The items learn that the match is over before they are sent, and the number
// is set last because OnRequestUpdate puts it back to 0. With 3 entries in the list 3 updates go
// out, and the third good answer sets off the claim.
void EndMatch(ContentsType contentsType) {
    if (Manager().lockPlayMission()) return;
    for (auto& mission : Manager().missionList)
        if (mission.contentsType == contentsType)
            for (auto& item : mission.items) item.isMatchOver = true;
    OnRequestUpdate();
    Manager().answersBeforeClaim = Manager().missionList.size();
}

void OnRequestUpdate() {
    if (Manager().lockPlayMission()) return;
    // An update in the middle of a match must not lead to a claim. For the same reason one sent
    // after EndMatch calls off the claim that is still waiting.
    Manager().answersBeforeClaim = 0;
    for (auto& mission : Manager().missionList)
        OnSend_R_MISSION_INGAME_UPDATE(ContentsTypeToGameType(mission.contentsType),
                                       ConvertToNotifyParams(mission.items));
}

// The entries stay and only their items go, which ends the spans handed out before.
void ResetMissions(ContentsType contentsType) {
    for (auto& mission : Manager().missionList)
        if (mission.contentsType == contentsType) mission.items.clear();
}

// A view of the manager's own items, so a change made through it is kept. An unknown mode or kind
// gives an empty one.
std::span<PlayMissionItem> GetMissionItems(ContentsType contentsType, MissionType missionType) {
    auto* mission = Manager().GetMission(contentsType, missionType);
    return mission ? std::span(mission->items) : std::span<PlayMissionItem>();
}

// These are copies, and changes to them don't reach the slots.
std::vector<PlayMissionItem> GetMissionItems(ContentsType contentsType) {
    std::vector<PlayMissionItem> items;
    for (auto type : {MissionType::Player, MissionType::Record, MissionType::Team})
        std::ranges::copy(GetMissionItems(contentsType, type), std::back_inserter(items));
    return items;
}

void OpenLobbyPopup(ContentsType contentsType, bool isAuto) {
    // Asking TakeTodaysOpening uses up the day, so it comes last: neither a locked popup nor one
    // the player opens himself costs the automatic opening.
    if (!Manager().lockPlayMission() && (!isAuto || TakeTodaysOpening(contentsType))) OpenResultPopup(contentsType);
}

void OpenResultPopup(ContentsType contentsType) {
    if (!Manager().lockPlayMission()) PlayMissionDetailBoxUI::Open({.playType = contentsType});
}

std::span<PlayMissionItem> GetMissionItemsByCurrentMatch(MissionType missionType) {
    return GetMissionItems(CurrentContents(), missionType);
}

PlayMissionItem* GetMissionItemInCurrentMatch(int tID) { return Manager().GetMissionItem(tID, CurrentContents()); }

// Our batter counts while we attack and our pitcher otherwise. He is matched by cardTID, and what
// comes back is the card of the goal, not the player in the match.
Shared<PlayerBase> GetCurrentPlayer() {
    for (auto& item : GetMissionItemsByCurrentMatch(MissionType::Player)) {
        const Match::Team& own = Match::Instance::gameMgr->myTeam();
        const Match::Player* player = &own == &Match::Instance::attackTeam() ? own.curBatter() : own.pitcher();
        if (auto target = item.TargetPb(); target && player && target->cardTID() == player->cardTID()) return target;
    }
    return {};
}

// Goals that aren't tied to a player can be shown at any time, a player's only during his turn.
bool IsShowableStatus(const PlayMissionItem& item) {
    if (!item.isForPlayer()) return true;
    const auto current = GetCurrentPlayer();
    return current && current->cardUID == item.targetCardUID;
}

void SetCount(int tID, int count) {
    PlayMissionItem* item = GetMissionItemInCurrentMatch(tID);
    // An unchanged count sends nothing, so it does no harm to report the same number after each
    // play.
    if (!item || item->currentCount == count) return;
    item->SetCount(count);
    OnRequestUpdate();
}

void OnSucceedList(const Mission::Play::PKT_ListAnswerParam& answer) {
    std::vector<PlayMissionItem> items;
    // A goal the tables don't know is left out. The card is kept for a player's goal only; the
    // others get 0.
    for (auto& told : answer.items)
        if (auto mission = MissionPlayTBL::GetData(told.tID))
            items.emplace_back(*mission, told.value, mission->missionType == MissionType::Player ? told.cardUID : 0);
    Manager().SetItems(items);
}

// An answer that comes late doesn't bring back the goals of a match that is over.
void OnSucceedUpdate(const Mission::Play::PKT_ListAnswerParam& answer) {
    // The service's count replaces ours, and this comes before the claim below so that the claim
    // goes by the service's numbers.
    for (auto& told : answer.items)
        if (auto mission = MissionPlayTBL::GetData(told.tID))
            if (auto* item = Manager().GetMissionItem(told.tID, mission->contentsType)) item->SetCount(told.value);
    // Checked before it is lowered, since a size_t at 0 would wrap around. From 2 the first answer
    // leaves 1 and the second claims; at 0 an answer only updates counts.
    if (size_t& left = Manager().answersBeforeClaim; left > 0 && --left == 0) OnRequestReward();
}
}  // namespace PlayMissionPresenter
