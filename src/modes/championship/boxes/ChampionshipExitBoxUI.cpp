#include "modes/championship/boxes/ChampionshipExitBoxUI.h"

#include "facts/championship/ChampionshipUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/ChampionshipScene.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(ChampionshipExitBoxUI)
POPUP(ChampionshipExitBoxUI, 143, Popup::Page, 920, UIResc(2030))

void ChampionshipExitBoxUI::Open(const Championship::ChampionshipQuit& quit, Action<> onClose) {
    auto box = MainUI::Open<ChampionshipExitBoxUI>(UI::ChampionshipExitBoxUI);
    if (!box) return onClose();
    box->onClose = std::move(onClose);
    box->Apply(quit);
}

void ChampionshipExitBoxUI::Apply(const Championship::ChampionshipQuit& quit) {
    UIUtil::SetText(label_RoomName, quit.roomName);
    UIUtil::SetActive(go_Match, quit.userMatch && quit.enemyInfo);
    ApplyMatch(quit);
    ApplyReward(quit.rewardItem);
}

void ChampionshipExitBoxUI::ApplyMatch(const Championship::ChampionshipQuit& quit) {
    const std::string round = Championship::Utility::GetRoundMatchName(quit.roundOf, quit.isDivision);
    UIUtil::SetText(label_RewardTitle, Texts::yourRewardIn, round);
    if (!quit.userMatch || !quit.enemyInfo) return;
    const auto& match = *quit.userMatch;
    UIUtil::SetText(label_ResultTitle, Texts::yourLastGameIn, round);
    UIUtil::SetText(label_Result, Texts::finalScoreIn, round);
    UIUtil::SetImage(sprite_Emblem, Manage::Emblem::Utility::GetUserEmblem(quit.enemyInfo->emblemTID));
    UIUtil::SetText(label_UserName, Texts::levelAndUser, quit.enemyInfo->accountLV(), quit.enemyInfo->accountName);
    UIUtil::SetText(label_Score, Texts::scoreInCup, match.topScore, match.botScore);
    using enum Championship::DrawRecType;
    UIUtil::SetActive(sprite_HR, match.drawType == HR);
    UIUtil::SetActive(sprite_HIT, match.drawType == HIT);
    UIUtil::SetActive(sprite_SO, match.drawType == SO);
    UIUtil::SetActive(sprite_Away, match.drawType == FIELD);
}

void ChampionshipExitBoxUI::ApplyReward(const ItemUnitEx& reward) {
    UIUtil::SetActive(go_EmptyReward, !reward.isValid());
    UIUtil::SetActive(go_ValueReward, reward.isValid());
    if (!reward.isValid()) return;
    unit_Reward->Apply(reward, UnitItemUI::NameType::xCOUNT);
    UIUtil::SetText(label_RewardName, reward.itemData->itemName());
}

void ChampionshipExitBoxUI::Closed() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    SetActive(false);
    std::exchange(onClose, {})();
}
