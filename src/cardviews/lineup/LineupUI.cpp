#include "cardviews/lineup/LineupUI.h"

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "cardviews/lineup/CardFilter.h"

namespace LineupUI {
void SetInfo::Reset() {
    *this = {.onClickFormation = onClickFormation,
             .gameMode = gameMode,
             .isTeamDeckTab = isTeamDeckTab,
             .isGraphTab = isGraphTab,
             .isStorageTab = isStorageTab,
             .isInventoryTab = isInventoryTab,
             .isStamina = isStamina,
             .isMyClub = isMyClub,
             .teamDeckInfo = teamDeckInfo};
}

PlayerList SetInfo::GetLineupPlayerList() const {
    if (!teamRoster) return {};
    return isBatter() ? teamRoster->GetMainRosterBatters() : teamRoster->GetMainRosterPitchers();
}

PlayerList SetInfo::GetSubPlayerList() const {
    if (!teamRoster) return {};
    RosterType list = subTab == SubTab::Storage ? RosterType::Storage : RosterType::Inven;
    return isBatter() ? teamRoster->GetBatters(list) : teamRoster->GetPitchers(list);
}

int SetInfo::GetGraphAverage(const PlayerList& cards) const {
    int sum = 0;
    for (auto& card : cards) sum += GetGraphStat(graphType, *card, isBatter());
    return cards.empty() ? 0 : sum / int(cards.size());
}

bool SetInfo::TapLineupCard(const Shared<PlayerBase>& card) {
    auto& source = changeInfo.changeSrcPlayer;
    if (!source) {
        source = card;
        return true;
    }
    if (source->cardUID != card->cardUID) return TapReserve(card);
    source = std::exchange(changeInfo.changeDstPlayer, {});
    return false;
}

bool SetInfo::TapReserve(const Shared<PlayerBase>& card) {
    auto& destination = changeInfo.changeDstPlayer;
    destination = destination && destination->cardUID == card->cardUID ? nullptr : card;
    return bool(destination);
}

void SetInfo::Pick(const Shared<PlayerBase>& source) {
    changeInfo.changeSrcPlayer = source;
    changeInfo.changeDstPlayer = nullptr;
}

int SetInfo::srcUniqueID() const { return changeInfo.changeSrcPlayer ? changeInfo.changeSrcPlayer->cardUID : 0; }
int SetInfo::dstUniqueID() const { return changeInfo.changeDstPlayer ? changeInfo.changeDstPlayer->cardUID : 0; }
}  // namespace LineupUI
