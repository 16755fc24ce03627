// What the player sees of the answers.
#include "foundation/AppString.h"
#include "modes/challenge/scene/ChallengeScene.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/challenge/Challenge.h"
#include "protocol/packets/ChallengePackets.h"
#include "texts/AppStringTBL.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace DataGlobalProtocol;
using namespace Net::GProtocol;
using enum Challenge::RefreshID;

namespace {
Net::Result RefreshOn(Challenge::RefreshID eID, const Net::Result& result) {
    if (result.isOK()) ChallengeScene::Refresh(eID);
    return OrShowFailure(result);
}

// Without that answer there is nothing to show.
Net::Result RefreshOrLeave(Challenge::RefreshID eID, const Net::Result& result) {
    if (result.isOK() || !AppScene::scene<ChallengeScene>()) return RefreshOn(eID, result);
    MessageBoxUI::Open({.msg = result.GetMessage(),
                        .onMessage = [](MsgID) { AppScene::Load(SceneType::MainMenuScene, true); },
                        .title = AppString::GetString(Texts::sorry)});
    return result;
}

// The match's description follows. When there is none, the game has missed something: it asks how things stand.
Net::Result WaitForMatch(const Net::Result& result) {
    if (result.isOK())
        ChallengeScene::GoTo(ChallengeSubSceneType::RankBreakerMatchStart);
    else
        OnSend_R_RANKBREAKER_LIST();
    return OrShowFailure(result);
}
}  // namespace

RECEIVE(A_RANKBREAKER_LIST) { return RefreshOrLeave(RankBreaker_SubScene, OnRecv_A_RANKBREAKER_LIST(packet)); }
RECEIVE(E_RANKBREAKER_REWARD) { return RefreshOn(RankBreaker_DayReward, OnRecv_E_RANKBREAKER_REWARD(packet)); }

RECEIVE(A_RANKBREAKER_START) { return WaitForMatch(OnRecv_A_RANKBREAKER_START(packet)); }
RECEIVE(A_RANKBREAKER_CONTINUE) { return WaitForMatch(OnRecv_A_RANKBREAKER_CONTINUE(packet)); }
RECEIVE(A_RANKBREAKER_END) { return RefreshOrLeave(RankBreaker_MatchResult, OnRecv_A_RANKBREAKER_END(packet)); }

RECEIVE(E_RANKBREAKER_MATCHINFO) {
    bool isContinue = false;
    auto result = OnRecv_E_RANKBREAKER_MATCHINFO(packet, isContinue);
    if (isChallengeOver(result)) {
        ChallengeScene::GoTo(ChallengeSubSceneType::RankBreakerMatchResult);
        return Net::Result::OK();
    }
    // A match that can't be shown has no way on.
    if (!result.isOK()) ChallengeScene::GoTo(ChallengeSubSceneType::RankBreakerProgress);
    return RefreshOn(isContinue ? RankBreaker_MatchContinue : RankBreaker_MatchStart, result);
}
