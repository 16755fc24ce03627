#pragma once
#include "engine/core/EngineTypes.h"
#include "facts/match/Pause.h"
#include "facts/match/PlayModuleType.h"
#include "match/screens/GameModuleUI.h"
#include "presentation/sound/SoundIds.h"
#include "runtime/object/Shared.h"

namespace Match {
class DataManager;
class GameInfo;
class GameInterface;
class GameManager;
class MatchProtocol;
class MatchSimulator;
class Player;
class RescLoader;
class Team;

// The one match that can run at a time. Without one its slots are empty, and what reads through them throws.
namespace Instance {
inline Shared<DataManager> dataMgr;
inline Shared<GameManager> gameMgr;
inline Shared<MatchProtocol> matchProtocol;
inline Shared<MatchSimulator> matchSimulator;
inline Shared<RescLoader> rescLoader;

// A played match: Initialize, Loading, LoadMatch01, then steps and frames. A statistical one: Initialize with
// isSimulator, then the simulator's Play. Data that no match can be played with is refused with an Error that names it.
void Initialize(Shared<DataManager> data, Shared<RescLoader> loader, bool isSimulator);
void Loading();
bool isLoading();
void LoadMatch01(dgOnGetModuleUI screens = {});
void Destroy();

void Update();
void LateUpdate();
void FixedUpdate();

void OnLinkProtocol();  // gives the keeper the reports of this mode and this way of playing
void OnBack();

inline bool isValid() { return bool(gameMgr); }
GameInfo& gameInfo();
GameInterface& gameInterface();
Team& attackTeam();
Team& defenseTeam();
Player* GetPlayer(E_PLAYER_POSITION position);
void PlaySound(EffectSoundType type);  // silent in a statistical game
}  // namespace Instance
}  // namespace Match
