#pragma once
#include "engine/core/EventManager.h"
#include "foundation/timers/CustomTimer.h"
#include "match/flow/modules/Module.h"
#include "match/flow/modules/PlateWatch.h"
#include "match/presentation/direction/IngameDirectionType.h"

enum class GameSpeedType : int;

namespace Tavo::Mechanism {
class BallManager;
}

namespace Match {
class GameAct;
class GameCamera;
class GameInfo;
class GameInterface;
class GameSound;
class Player;
class PlayerManager;
class Team;
struct ChangeInfo;

// What the states of a match do, whichever way it is played. A module says where they lead, and leaves out what it
// doesn't show. A state that is missing here does nothing; a module that needs it adds its handler to the switch.
class BasePlayModule : public Module {
public:
    void Initialize(GameManager& gm) override;
    void OnEnter(GameStateType state) override;
    void OnUpdate(GameStateType state) override;
    void OnExit(GameStateType state) override;
    bool isDecided() const override;
    virtual float GetPlayTime(GameStateType state) const;  // after which a timed state moves on

protected:
    static constexpr int lastRegularInning = 9;

    // Before the first pitch: states/Opening.cpp
    virtual void OnEnterWait();
    virtual void OnEnterAirView();
    virtual void OnEnterMatchInfo();
    virtual void OnEnterAttackLineupInfo();
    virtual void OnEnterMissionGamePlayInfo() {}
    virtual void OnEnterNetPlayWait() {}
    virtual void OnUpdateOpening(GameStateType state);
    virtual GameStateType AfterOpening(GameStateType state) const;
    virtual GameStateType StartOfPlay() const { return GameStateType::BatterAdmission; }
    void OnEnterPitcherAdmission();
    void OnEnterHighlightLineup(InningType half);
    void OnEnterHighlightPitcher();
    void TakeTheField();  // the pitcher and his eight
    void PrepareFirstPitch();
    void PlaceTieBreakers();

    // From the batter's coming up to the pitch's end: states/Pitch.cpp
    virtual void OnEnterBatterAdmission();
    virtual void OnUpdateBatterAdmission() {}
    virtual void OnEnterReady2Hit();
    virtual void OnUpdateReady2Hit();
    virtual void OnEnterThrowRelease();
    virtual void OnUpdateThrowRelease() {}
    virtual void OnEnterThrowWait();
    virtual void OnUpdateThrowWait() {}
    virtual void OnEnterThrowStart();
    virtual void OnEnterThrow();
    virtual void OnUpdateThrow();
    virtual void OnEnterThrowEnd();
    virtual void OnUpdateThrowEnd() {}
    bool CallNextBatter();  // false when a substitution comes first
    void StepIntoTheBox();
    void ShiftForBatter();
    void KeepCatcherOutOfPicture();
    // The pitch waits for nobody who is still on his way.
    void TakeMarks();
    void PlayCrowd();
    bool FlyPitch();  // a step further; false once it is past the bat
    void PutPitchAway();
    void RuleOnPitch(bool isShown);

    // While the ball is in play: states/Play.cpp
    virtual void OnEnterHit();
    virtual void OnUpdateHit();
    virtual void OnEnterThrowWildPitch();
    virtual void OnEnterNotOut();
    virtual void OnEnterHold();
    virtual void OnUpdateHold();
    virtual void OnUpdateControl() {}
    void FollowBattedBall();
    void FilmBattedBall();
    void AlertUmpiresToSteals();
    void PlayOutSteal();
    bool IsEnabledTurnEnd();
    void WatchThePlate();
    void CallPlay();  // names it once the play is over

    // What came of it: states/TurnEnd.cpp, and the scorer's sheet in states/Recording.cpp
    virtual void OnEnterHomeRun();
    virtual void OnUpdateHomeRun() {}
    virtual void OnUpdateHomeRunDugout() {}
    virtual void OnEnterScore();
    virtual void OnUpdateScore() {}
    virtual void OnEnterTurnEnd();
    virtual void OnUpdateTurnEnd() {}
    virtual void OnExitTurnEnd();
    bool CallHomeRun();  // false for one that ends the game
    void OnDirectionHomerunDugout();
    void OnRestoreGamePlayDugout();
    void OnRecording();
    static GameStateType AfterPlay();  // Score or TurnEnd
    bool isWalkOff() const;            // it goes straight on to its ceremony; a home run has had its own

    // Between batters: states/Changes.cpp
    virtual void OnEnterChangeInning();
    virtual void OnUpdateChangeInning();
    virtual void OnExitChangeInning();
    virtual void OnEnterChangeInningEnd() {}
    virtual void OnUpdateChangeInningEnd() {}
    virtual void OnExitChangeInningEnd();
    virtual void OnEnterChangePlayer();
    virtual void OnUpdateChangePlayer();
    virtual void OnEnterPause();
    virtual void OnUpdatePause() {}
    virtual void OnEnterChangeModule() {}
    virtual void OnUpdateChangeModule() {}
    virtual void OnEnterSimulatingIntro() {}
    virtual void OnUpdateSimulatingIntro() {}
    void BringOnSubstitutes();
    bool IsDefenseChangeFirst() const;
    void NoteOffenseChange(const ChangeInfo& change);

    // The end: states/Closing.cpp
    virtual void OnEnterCeremony(GameStateType state);
    virtual void OnUpdateCeremony(GameStateType state);
    virtual void OnEnterGameEnd();
    virtual void OnUpdateGameEnd();
    virtual void OnEnterGameExit();
    virtual void OnEnterSimulatingEnd() {}
    virtual void OnUpdateSimulatingEnd() {}
    virtual void OnEnterReplayStart() {}
    virtual void OnEnterReplayInning() {}
    virtual void OnUpdateReplayInning() {}
    virtual void OnEnterReplaySkipEnd();
    void OnPlayMatchEndSound(bool endHR);
    void CloseTheBooks();

    // Asks for the next state, once: no update handler runs until it has come.
    void MoveOn(GameStateType next, bool force = false);
    bool IsTimeUp(GameStateType state) const { return GetPlayTime(state) < timer.time; }
    // Of the three speeds of GameSpeedTBL that begin with this one.
    static float SpeedOf(GameSpeedType general, GameStateType state);

    GameInfo& gameInfo() const;
    GameAct& gameAct() const;
    GameSound& gameSound() const;
    GameCamera& gameCamera() const;
    GameInterface& gameInterface() const;
    PlayerManager& playerMgr() const;
    static Engine::BallManager& ballMgr();
    Team& attackTeam() const;
    Team& defenseTeam() const;
    Player& pitcher() const;
    Player& batter() const;
    bool isHomeAtBat() const;
    static void Tell(OFFENSE_EVENT_TYPE event, int param = Engine::EventManager::noParam);
    static void Tell(DEFENSE_EVENT_TYPE event);
    static void Tell(JUDGE_EVENT_TYPE event, MBaseType base = MBaseType::None);
    void Direct(IngameDirectionType cut, E_PLAYER_POSITION about = TOTAL);
    void DirectByHand(const Player& player, IngameDirectionType left, IngameDirectionType right);

    CustomTimer timer;               // how long this state has lasted
    bool hrDugoutDirection = false;  // the bench will celebrate this home run
    bool enableStealCam = false;     // runners are going, and the camera hasn't turned to the ball yet
    bool isPlayCalled = false;       // in this turn

private:
    float ChooseTimeScale(GameStateType state) const;
    float GetThrowEndTime() const;
    void Enter(GameStateType state);
    void Update(GameStateType state);
    bool IsStalled(GameStateType state);

    void LookAtThePitch();
    void TakeLeads();
    void BeginDelivery();
    void PlaceIndicatorStart();
    void EndFlight();
    void CommentOnSwing();
    void ShowDefenseChange(const ChangeInfo& change);
    void ShowOffenseChange(const ChangeInfo& change);

    float waitedTime = 0;  // in this state, for the ball game and not for the user
    PlateWatch plateWatch;
};
}  // namespace Match
