// Whole games without anybody to see them: those of a season's other clubs.
#include "facts/match/Simulation.h"
#include "match/flow/Instance.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "runtime/base/Log.h"

namespace Match {
// One that fails is logged, and has no result.
static void SimulateGame(const Shared<DataManager>& game) {
    try {
        Instance::Initialize(game, {}, true);
        Instance::matchSimulator->Play();
    } catch (const Error& error) {
        Log::Error(Format("game {0} of the season can't be simulated: {1}", game->setInfo.gameNo, error.what()));
    }
    Instance::Destroy();
}
static const bool isSimulatorReady = (simulateGame = SimulateGame, true);
}  // namespace Match
