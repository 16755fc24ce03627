/*
 * Opens the reward box of a ladder match and passes the reward and the grade on to its inner view.
 */
#include "match/results/boxes/MatchRewardUI.h"

#include "foundation/resources/UIResc.h"
#include "match/results/boxes/MatchRewardVersusActionUI.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(MatchRewardUI)
POPUP(RewardBoxUI, 107, Popup::Page, 920, UIResc(9005))

Ref<MatchRewardUI> MatchRewardUI::Open(Action<> onClickClose) {
    auto box = MainUI::Open<MatchRewardUI>(UI::RewardBoxUI);
    // Callers get an empty reference here and must check it.
    if (!box) return {};
    MainTopUI::Refresh();
    box->onClose = std::move(onClickClose);
    return box;
}

void MatchRewardUI::SetMatchReward(const Match::GameReward& reward, MyClub::LadderType type, int points, int rank) {
    vaReward->SetReward(reward);
    vaReward->SetGrade(type, points, rank);
}
