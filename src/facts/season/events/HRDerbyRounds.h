#pragma once
#include <optional>
#include <vector>

#include "facts/season/events/HRDerbyPlayers.h"

namespace Match {
// One pairing of the derby.
struct HRDerbyRound {
    bool isValid() const { return awayPlayer && homePlayer; }
    bool isDraw() const { return isValid() && awayPlayer->totalCount == homePlayer->totalCount; }

    // Nobody leaves the side as it was.
    HRDerbyPlayerEx* SetAwayPlayer(HRDerbyPlayer* entrant) { return Place(awayPlayer, entrant); }
    HRDerbyPlayerEx* SetHomePlayer(HRDerbyPlayer* entrant) { return Place(homePlayer, entrant); }

    // None of these while a side is missing
    HRDerbyPlayerEx* GetWinner();
    HRDerbyPlayerEx* GetUserPlayer() { return SideOf(true); }
    HRDerbyPlayerEx* GetAIPlayer() { return SideOf(false); }

    void OnPlaying() { isPlaying = true; }
    bool OnResult();  // whether somebody won: only home runs count

    int noRound = 0;
    int playIndex = 0;
    // In the first round the entrants' numbers; later the playIndex of the pairings whose winners meet here.
    int awayIndex = 0, homeIndex = 0;
    bool isPlaying = false, isResult = false, isUserCtrl = false;
    std::optional<HRDerbyPlayerEx> awayPlayer, homePlayer;

private:
    HRDerbyPlayerEx* Place(std::optional<HRDerbyPlayerEx>& side, HRDerbyPlayer* entrant);
    HRDerbyPlayerEx* SideOf(bool isUsers);
};

// The bracket.
class HRDerbyRounds {
public:
    explicit HRDerbyRounds(int noMaxRound) : noMaxRound(noMaxRound) {}

    HRDerbyRound& AddRound(int noRound, int pIndex, int aIndex, int hIndex);  // unless it is there
    HRDerbyRound* GetRound(int noRound, int pIndex);
    HRDerbyRound* FindRound(int noRound, int noAwayPlayer, int noHomePlayer);
    std::vector<HRDerbyRound*> GetRounds(int noRound, bool isSkipUserCtrl);
    HRDerbyPlayer* GetRoundWinner(int noRound, int pIndex);
    bool IsRoundEnd(int noRound) const;

    // False where no pairing expects him.
    bool SetPlayer(HRDerbyPlayer& entrant) { return Seat(1, entrant.number, entrant); }
    bool SetPlayer(HRDerbyRound& pairing);  // its winner moves on

    // Decides a round and fills the next. False at the first draw, or at a pairing that is left without a side.
    bool RoundFinish(int noRound);

    int noMaxRound;
    std::deque<HRDerbyRound> rounds;

private:
    bool Seat(int noRound, int index, HRDerbyPlayer& entrant);
};
}  // namespace Match
