#pragma once
#include <optional>
#include <span>

#include "cards/PlayerPitchStat.h"
#include "facts/match/GameMode.h"
#include "facts/match/PlayModuleType.h"
#include "match/data/TurnRecords.h"
#include "runtime/object/Event.h"

namespace Tavo::Mechanism {
class RunnerAI;
}

namespace Match {
class GameManager;
class Player;
struct ChangeData;

// The one door through which screens, the computer and the other person of a duel act on a match, and where the
// match tells its screens what happened. An order that doesn't fit the moment is ignored.
class GameInterface {
public:
    explicit GameInterface(GameManager& gameMgr) : gameMgr(gameMgr) {}

    // Pitching
    void OnPitchStart();
    void OnPitch(Vec2 aim, PitchType slot, PitchRelease release, bool toRelease);
    void OnPitchRelease();
    void OnHold(BaseType base);
    void OnIBBThrow();

    // Batting. Only with force does he swing twice at one pitch. A press counts for the moment of the flight that he
    // saw, in seconds since the release; else the swing is one of this step.
    void OnBatterReady();
    void OnSwing(Vec2 hitIndicatorPos, bool force);
    void OnSwing(bool force, std::optional<float> pitchTime = {});
    void OnBunt(bool force);
    void OnPressBunt();
    void OnReleaseBunt();
    void OnAutoContact();

    // Running
    void OnSteal(E_PLAYER_POSITION runner, bool isOn);
    void OnOverLead(E_PLAYER_POSITION runner);
    bool MayRun(BaseType base, bool isAdvance) const;          // somebody would obey that order now
    const Engine::RunnerAI* WhoIsNextTo(BaseType base) const;  // who could be sent there, now or soon; null for nobody
    void OnRun(BaseType base, bool isAdvance);

    // Fielding
    void OnThrow(MBaseType base);  // or to the relay man
    void OnStealThrow();
    void OnSwitchDefenseFormation(int TID);

    // The bench and the menu: GameInterfaceMenu.cpp
    void OnChangePlayer();
    void OnChangePlayerComplete(std::span<const ChangeData> changes);
    void OnChangePlayerCancel();
    void OnChangePlayerMeToo();
    void OnViewMode();
    void OnManualMode();
    void OnHighlightMode();
    void OnSimulationMode();
    void OnSimulationModuleChange();  // for who plays only one half of each inning
    void OnCancelModuleChange();
    void OnViewCamChange();
    void OnAdjustOption();
    void OnPause(bool isPause);

    bool isPenalty = false;  // the user has held up a duel, and may only watch

    // What the screens listen to
    Event<> OnRefreshFormShift, OnAdjustOptionUI, OnResizeStrikeZone, OnRefreshScoreBoard;
    Event<> OnPitchTimeUp;  // in a duel: the pitching screen throws what it has
    Event<> OnGamePause, OnGameExit, OnGameExitToMainMenu, OnSkip;
    struct GameEnd {
        GameMode mode;
        GameSubMode subMode;
        PlayModuleType moduleType;
    };
    Event<GameEnd> OnGameEnd;
    Event<std::span<const ChangeData>> OnPlayerChange;
    struct Ruling {
        TurnResult result;
        const Player* player = nullptr;  // where it is about one
        int hitBases = 0;                // that his hit was worth; 0 before the play is over
    };
    Event<Ruling> OnTurnResult;
    struct Emoticon {
        int id;
        bool isFromAttack;
    };
    Event<Emoticon> OnShowEmoticon;
    Event<const Player*> OnShowExclamationError;
    Event<bool> OnActiveActionPlay, OnPitchLog;

private:
    bool IsRunningOver() const;
    void FollowSwing(bool isBunt);
    void SetBuntStance(bool isOn);
    void ChangeModule(PlayModuleType type, bool atOnceIfReady = false);
    void SendPause(bool isPause, bool isDecrease);

    GameManager& gameMgr;
};
}  // namespace Match
