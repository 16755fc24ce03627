#pragma once
#include <deque>

#include "cards/PlayerBase.h"

namespace Match {
// An entrant, over the whole derby.
struct HRDerbyPlayer {
    HRDerbyPlayer(Shared<PlayerBase> card, int no, int tID, bool userCtrl);

    int cardTID() const { return player->cardTID(); }
    int cardUID() const { return player->cardUID; }
    void SetResult(int noRound) { result = noRound; }
    void SetRecord(int count, float distance, int point, int combo);
    void AddRecord(int count, float distance, int point, int combo);

    Shared<PlayerBase> player;
    int number = 0;  // in the bracket
    int teamID = 0;
    bool isUserCtrl = false;
    int seasonCount = 0;  // his home runs before it
    int result = 0;       // the last round that he won
    int totalCount = 0;
    float maxDistance = 0;
    int maxCombo = 0, totalPoint = 0;
};

// An entrant within one pairing.
struct HRDerbyPlayerEx {
    static constexpr float secondsAtBat = 60;

    explicit HRDerbyPlayerEx(HRDerbyPlayer& entrant) : player(&entrant), maxPoint(entrant.totalPoint) {}

    int number() const { return player->number; }
    bool isUserCtrl() const { return player->isUserCtrl; }
    int sumTotalCount() const { return player->totalCount + (isResult ? 0 : totalCount); }

    void Reset();  // points and combos stay
    void SetSimul(int count, float distance);
    void SetHomerun(int count, float distance, int point, int combo);
    void AddHomerun(int count, float distance, int point, int combo);
    void SetResult(int noRound, int margin);  // and counts it for the entrant
    void SetPlaying(float second, float concentration);

    HRDerbyPlayer* player;
    int simulCount = 0, totalCount = 0;
    float maxDistance = 0, curDistance = 0;
    int curPoint = 0, maxPoint = 0;
    int maxCombo = 0, curCombo = 0;
    int result = 0;  // his home runs less his opponent's
    float remainTime = secondsAtBat;
    float concentrate = 0;
    bool isResult = false;
};

class HRDerbyPlayers {
public:
    HRDerbyPlayer& AddPlayer(HRDerbyPlayer entrant) { return players.emplace_back(std::move(entrant)); }
    HRDerbyPlayer* GetPlayer(int number);
    HRDerbyPlayer* FindPlayer(int cardUID);
    HRDerbyPlayer* FindUserControlPlayer();
    int FindUserControlPlayerID();  // his cardTID, or -1

    std::deque<HRDerbyPlayer> players;  // pairings point at them
};
}  // namespace Match
