/*
 * Shows how a team did in the tryouts and hands control back when the box is closed. Open keeps
 * the caller's action, Apply fills in the result, and OnOK, which the back key reaches too, hides
 * the box and runs the action.
 */
#include "modes/championship/official/ChampionshipPreliminaryResultBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipOfficials.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(ChampionshipPreliminaryResultBoxUI)
POPUP(ChampionshipPreliminaryResultBoxUI, 141, Popup::Page, 920,
      UIResc("Championship", "Official/ChampionshipPreliminaryResultBoxUI"))

void ChampionshipPreliminaryResultBoxUI::Open(const Championship::TryoutReward& result, Action<> onOk) {
    auto box = MainUI::Open<ChampionshipPreliminaryResultBoxUI>(UI::ChampionshipPreliminaryResultBoxUI);
    // Without a box nobody could press OK, so the action runs at once and the caller is not left
    // waiting.
    if (!box) return onOk();
    box->onOk = std::move(onOk);
    box->Apply(result);
}

void ChampionshipPreliminaryResultBoxUI::Apply(const Championship::TryoutReward& result) {
    // 6 won, 0 drawn and 2 lost make 8.
    const int games = result.winCount + result.drawCount + result.loseCount;
    UIUtil::SetActive(go_WinGroup, result.isTournament);
    UIUtil::SetActive(go_LoseGroup, !result.isTournament);
    UIUtil::SetText(label_ChampionshipName, result.roomName);
    // A rank of 0 stands for none and has a text of its own.
    if (result.rank > 0)
        UIUtil::SetText(label_Rank, Texts::rankInTryouts, result.rank);
    else
        UIUtil::SetText(label_Rank, Texts::noPointsYet);
    UIUtil::SetText(label_Record, Texts::tryoutWonLost, games, result.winCount, result.drawCount, result.loseCount);
    UIUtil::SetText(label_Point, Texts::tryoutPoints, result.rankPoint);
    UIUtil::SetActive(go_Reward, result.rewardItem.isValid());
    if (!result.rewardItem.isValid()) return;
    itemUnit_Reward->Apply(result.rewardItem, UnitItemUI::NameType::xCOUNT);
    UIUtil::SetText(label_RewardName, result.rewardItem.itemData->itemName());
}

void ChampionshipPreliminaryResultBoxUI::OnOK() {
    AppSound::PlayUISound(UIEffectSound::SceneTouch);
    SetActive(false);
    // The action is taken out of the box before it is called, and the box is already hidden by
    // then.
    onOk.Take()();
}
