#pragma once
#include "engine/core/EngineTypes.h"
#include "facts/match/GameMode.h"
#include "facts/match/PlayModuleType.h"
#include "foundation/timers/CustomTimer.h"
#include "match/data/GameStateType.h"
#include "runtime/object/Shared.h"

class UserPlayPattern;

namespace Match {
class DataManager;
class GameAct;
class GameAction;
class GameCamera;
class GameDirection;
class GameForceSystem;
class GameInfo;
class GameInterface;
class GameJumper;
class GameKeeper;
class GameMission;
class GameModule;
class GameModuleUI;
class GameRecorder;
class GameSituation;
class GameSound;
class GameState;
class PlayerManager;
class SoundPlay_FromMechanism;
class StadiumManager;
class Team;

// Owns one match, and steps its parts in their order.
class GameManager {
public:
    void Initialize(DataManager& data, bool isSimulator);
    void Destroy();

    void Update();
    void LateUpdate();
    void FixedUpdate();

    // A request takes effect at the end of the step, a forced one inside the call. The end of the game becomes its
    // ceremony, unless that is where the request comes from.
    void SetGameState(GameStateType state, bool force = false, bool fromGameEndDirection = false);
    // After the last out all that is left of the match passes at once, up to the final score, with which it is booked.
    // Of one between two people only the celebration does: the service counts the last play first. True once it is
    // booked.
    bool BookIfDecided();
    GameStateType GetGameState() const;
    GameStateType GetNextGameState() const;
    void ChangeModule(PlayModuleType type, bool force);

    void ChangeInning(InningType type, bool isSimulator, bool force);
    void OnReset();  // everybody to his place for the next play
    void ResetForReplay(DataManager& data);
    void RefreshPlayerStatus();
    void RefreshPlayerRecord();
    void OnSynchMatchState();     // tells the other person again how far this side is
    void TellWhoDecides() const;  // for the two sides of the ball game
    void PlayVibrate() const;

    Team& attackTeam() const;
    Team& defenseTeam() const;
    Team& myTeam() const;  // the away team when neither is the user's
    Team& opTeam() const;
    int myLead() const;  // below 0 when that side is behind

    PlayModuleType curModuleType() const;
    PlayType playType() const;
    bool isNetworkGame() const { return IsModule(PlayModuleType::NetPlay, PlayModuleType::NetView); }
    bool isLocalGame() const { return !isNetworkGame(); }
    bool isManualGame() const;
    bool isViewGame() const { return IsModule(PlayModuleType::SingleView, PlayModuleType::NetView); }
    bool isHighlightGame() const;
    bool isSimulationGame() const { return IsModule(PlayModuleType::SingleSimulation); }
    bool isReplayGame() const { return IsModule(PlayModuleType::SingleHighlightReplay); }
    bool isTutorialGame() const { return IsModule(PlayModuleType::SingleTutorial); }
    bool isDerby() const { return IsModule(PlayModuleType::HomerunDerby); }
    bool isRankChallenge() const { return gameSubMode() == GameSubMode::Challenge_Ranker; }
    GameSituation& newSituations() const;  // where those of this turn are
    bool isAutoDefense() const;
    bool isAutoRunning() const;
    bool pause() const;
    GameMode gameMode() const;
    GameSubMode gameSubMode() const;
    GameCamera& gameCamera() const;

    Shared<GameInfo> gameInfo;
    Shared<GameState> gameState;
    Shared<GameModule> gameModule;
    Shared<GameInterface> gameInterface;
    Shared<GameAct> gameAct;
    Shared<GameRecorder> gameRecorder;
    Shared<GameSituation> gameSituation;
    Shared<GameSituation> sendSituation;  // what the other person of a duel hasn't heard yet
    Shared<GameMission> gameMission;      // what the player is to reach in it
    Shared<GameKeeper> gameKeeper;        // only where the service keeps the match
    Shared<PlayerManager> playerMgr;
    Shared<Team> awayTeam, homeTeam;

    // None of these in a statistical game
    Shared<GameModuleUI> gameModuleUI;
    Shared<GameSound> gameSound;
    Shared<GameForceSystem> gameForce;
    Shared<GameDirection> gameDirection;
    Shared<GameJumper> gameJumper;
    Shared<StadiumManager> stadiumMgr;
    Shared<UserPlayPattern> userPlayPattern;

    bool isAutoPredict = false;  // the batter's box of his guess places itself
    static constexpr float stickMoveRate_P = 0.8f, stickMoveRate_B = 1;
    CustomTimer FromPitcherThrowTimer;

private:
    template <class... Types>
    bool IsModule(Types... types) const {
        const PlayModuleType current = curModuleType();
        return ((current == types) || ...);
    }
    void CreatePresentation();
    void WireEngine(const DataManager& data);
    GameStateType ResolveGameEnd() const;

    Shared<GameAction> gameAction;
    Shared<SoundPlay_FromMechanism> soundRelay;
};
}  // namespace Match
