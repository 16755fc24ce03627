#pragma once
#include <memory>

#include "cards/PitchUseRate.h"
#include "cards/PlayerBase.h"
#include "cards/records/BatterRecord.h"
#include "cards/records/PitcherRecord.h"
#include "engine/core/EngineTypes.h"
#include "facts/match/LineupData.h"
#include "match/data/TurnRecords.h"

class PlayerAnimation;
class PlayerObject;
class TotalRecord;

namespace Tavo::Mechanism {
class Actor;
}

namespace Match {
class PlayerAttribute;
class PlayerRecorder;
class PlayerTendency;

// A card that takes part in a match.
class Player {
public:
    explicit Player(Shared<PlayerBase> card);
    Player(const Player&) = delete;
    ~Player();

    bool Initialize(Engine::Actor* newActor, bool isLeft);  // he takes the field, with a body; false without an actor
    void ResetLineupData() { lineupData = LineupData(*playerBase); }
    void LateUpdate();

    const std::string& name() const { return playerBase->name(); }
    int cardTID() const { return lineupData.cardTID; }
    int uniqueId() const { return playerBase->playerTID(); }  // the person
    int teamTID() const { return playerBase->teamTID(); }
    bool isAwayTeam() const { return !isHomeTeam; }
    bool IsSwitchBatter() const;
    int gameOverall() const;
    static constexpr int realOverall = 99;

    // Where his actor is; nowhere without one
    E_PLAYER_POSITION actorPosition() const;
    void SetActorPosition(E_PLAYER_POSITION role);
    bool isPitcher() const { return actorPosition() == ePP_P; }
    bool isBatter() const { return actorPosition() == ePP_BATTER; }
    void SetupActorBatter();
    Vec3 GetPitchHandPos() const;

    // Where the lineup has him
    PlayerPosition batterPos() const { return lineupData.batter_pos; }
    PlayerPosition pitcherPos() const { return lineupData.pitcher_pos; }
    int batterIdx() const { return lineupData.batter_idx; }
    int pitcherIdx() const { return lineupData.pitcher_idx; }
    bool isLineupPitcher() const { return lineupData.IsPitcherPosition(); }
    bool isLineupSubPlayer() const { return lineupData.IsSubPosition(); }
    PlayerPosition position() const { return isPitcher() || isLineupPitcher() ? pitcherPos() : batterPos(); }
    int slotIndex() const { return isPitcher() || isLineupPitcher() ? pitcherIdx() : batterIdx(); }

    // None of these without a recorder
    BatterRecord* batterRec() const;
    PitcherRecord* pitcherRec() const;
    Shared<IRecord> sBatterRec() const;  // of the season
    Shared<IRecord> sPitcherRec() const;
    TotalRecord* totalRec() const;
    bool isChangeable() const;  // he hasn't played yet
    void BookPosition();        // where he plays, for the box score

    void ExecuteTendency();
    void SetPitchCount(int count);
    void IncPitchCount(int count, int pitchTID = 0);
    void CalcStamina(int pitches);
    void CalcStaminaByBall() { CalcStamina(1); }
    void Rest();                             // as he came to the match
    void TakeUp(int pitches, int ofBefore);  // as he was when it was broken off

    // What shows on him, where he is drawn
    void ActiveErrorMark(CarelessPitchType type);
    void ActivePitchPowerEffect(bool isOn);
    void ActiveHitPowerEffect(bool isOn);

    Shared<PlayerBase> playerBase;
    LineupData lineupData;
    Engine::Actor* actor = nullptr;
    Shared<PlayerObject> playerObject;
    Shared<PlayerAnimation> playerAnimation;
    std::unique_ptr<PlayerAttribute> playerAttribute;
    std::unique_ptr<PlayerTendency> tendency;
    std::unique_ptr<PlayerPitchUseRate> pitchUseRate;  // once he has a body
    PlayerRecorder* recorder = nullptr;
    int uniformTID = 0;
    bool isHomeTeam = false, isLeftHand = false;

    float useStamina = 0, fatigue = 0;  // with what he brought along
    float useStaminaInGame = 0;
    int pitchCount = 0;
    int pitchesBefore = 0;  // of them, those that he came with to a short game
};
}  // namespace Match
