/*
 * Holds the shared silent receivers and the one report that is filtered before it goes out.
 */
#include "engine/core/CallBackManager.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"

namespace Tavo::Mechanism {
CallBackManager::Action CallBackManager::noAction;
CallBackManager::SoundPlayAction CallBackManager::noSound;
CallBackManager::Sender CallBackManager::noSender;

void CallBackManager::OnJudgeReport(AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase) {
    const InfoContainer& info = Instance::INFO_CONTAINER();
    // Both sides must be playing back; if just one is, all reports pass.
    const bool isReplay = info.DefenseControlType == MControlType::Replay_Playing &&
                          info.OffenseControlType == MControlType::Replay_Playing;
    if (!isReplay || report == AI_REPORT::eAR_FLY_CATCH) action_->OnJudgeReport(report, position, targetBase);
}
}  // namespace Tavo::Mechanism
