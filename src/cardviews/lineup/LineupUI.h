#pragma once
#include <array>

#include "cards/PlayerBaseList.h"
#include "cards/PlayerStat.h"
#include "cards/RosterType.h"
#include "cards/teamdeck/TeamDeckData.h"
#include "facts/match/GameMode.h"
#include "runtime/object/Action.h"

class Roster;

// What all lineup screens are told, and what they remember: an owner who applies the same record gets the same screen.
namespace LineupUI {
ENUM(MainTab, Batter, Pitcher)
ENUM(Top, All, Formation, OVR)  // what stands beside the tabs
ENUM(SubTab, None = -1, Graph, Storage, Inventory, TeamDeck)
ENUM(GraphType, Overall, Stat_1, Stat_2, Stat_3, Stat_4, Max)
using PlayerSort = GraphType;  // lists are ordered by what graphs compare
ENUM(BatterFilter, All, C, FB, SB, TB, SS, LF, CF, RF, DH, Max)
ENUM(PitcherFilter, All, SP, RP, CP, Max)
ENUM(CardSelect, Main, Sub, Normal, Max)
ENUM(InvenFilter, None, SP, RP, CP, C, FB, SB, TB, SS, LF, CF, RF, DH, Max)
ENUM(MyClubVersusRec, RankPoint, Win, Lose, Draw, WinRate, MaxWinningStreak, PrevSeasonRank, Max)

// The roster, then the card that was picked first and its list, then the other one and its list.
using OnChangePlayer = Action<Shared<Roster>, int, RosterType, int, RosterType>;

// Two cards that may trade places, and who decides that.
struct ChangeInfo {
    void Reset() { *this = {}; }

    int teamTID = 0;
    Shared<Roster> teamRoster;
    Shared<PlayerBase> changeSrcPlayer, changeDstPlayer;
    Action<bool> onRefresh;  // the popup has closed: true when the lineup changed
    OnChangePlayer onSwapPlayer, onSwapPosition;
};

struct SetInfo {
    void Reset();  // keeps the mode, the offered sub tabs, the decks, isStamina, isMyClub and onClickFormation

    bool isBatter() const { return mainTab == MainTab::Batter; }
    bool isGraph() const { return subTab == SubTab::Graph; }
    bool isTeamDeck() const { return subTab == SubTab::TeamDeck; }
    bool isShowStamina() const { return isStamina && !isBatter(); }

    // Of the open tabs; none without a roster.
    PlayerList GetLineupPlayerList() const;
    PlayerList GetSubPlayerList() const;
    int GetGraphAverage(const PlayerList& cards) const;

    // Picking the two cards of a change. A tap answers whether the card is picked now.
    bool TapLineupCard(const Shared<PlayerBase>& card);
    bool TapReserve(const Shared<PlayerBase>& card);
    void Pick(const Shared<PlayerBase>& source);  // alone; none clears both
    int srcUniqueID() const;
    int dstUniqueID() const;

    ChangeInfo changeInfo;
    Action<> onClickFormation;
    Match::GameMode gameMode = Match::GameMode::Editor;
    int teamTID = 0;
    Shared<Roster> teamRoster;
    MainTab mainTab = MainTab::Pitcher;
    Top top = Top::OVR;
    SubTab subTab = SubTab::Graph;
    GraphType graphType = GraphType::Overall;
    int starterPitcher = -1;  // the slot of today's starter
    bool isUserTeam = false;
    int currentFilter = 0;  // a BatterFilter or a PitcherFilter
    PlayerSort currentSort = PlayerSort::Overall;
    bool isViewMode = false;  // nothing can be picked
    bool isTeamDeckTab = true, isGraphTab = true, isStorageTab = true, isInventoryTab = true;
    bool isDetailBoxTab = false, isMyPlayer = false;  // for the detail box of a card
    bool isStamina = false;
    bool isUseTeamDeck = false;  // cards can show which decks they count for
    bool isMyClub = false;
    bool offersReserves = false;  // who of the inventory is better than one who plays
    bool isButton = true;   // decks can be set up from here
    bool isNewTag = false;  // on the decks' tab
    std::vector<TeamDeckData> teamDeckInfo;
};
}  // namespace LineupUI
