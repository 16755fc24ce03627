#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"

#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TextUtility.h"
#include "cards/view/CardUtility.h"
#include "cards/view/PlayerCard.h"
#include "club/growth/rules/GrowthRules.h"
#include "club/growth/rules/TrainingTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PlayerTrainingResultEffectBoxUI)
RECORD(PlayerTrainingResultEffectBoxUI::StatUI)

void PlayerTrainingResultEffectBoxUI::StatUI::Apply(std::string_view name, int value) {
    UIUtil::SetText(label_StatName, name);
    UIUtil::SetText(label_StatValue, Manage::Utility::GetNumberString(value));
}

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::OpenForm(const Shared<PlayerBase>& card,
                                                                               bool isUpgrade) {
    if (!card) return {};
    auto box = MainUI::ActiveUI<PlayerTrainingResultEffectBoxUI>(UI::PlayerTrainingResultEffectBoxUI, UIResc(11010),
                                                                 resultDepth);
    if (!box) return {};
    box->uiCard->SetPlayer(card);
    UIUtil::SetActive(box->go_Training, !isUpgrade);
    UIUtil::SetActive(box->go_Upgrade, isUpgrade);
    AppSound::StopUISound(isUpgrade ? UIEffectSound::TrainingShow : UIEffectSound::LVUpSShow);
    AppSound::PlayUISound(isUpgrade ? UIEffectSound::LVUpSShow : UIEffectSound::TrainingShow);
    box->Begin();
    return box;
}

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::Open(const Shared<PlayerBase>& card,
                                                                           PlayerDetailStat trained) {
    auto box = OpenForm(card, false);
    if (!box) return {};
    box->uiTrained.Apply(Manage::Utility::GetStatName(trained), card->GetStat(trained));
    UIUtil::SetText(box->label_StatDesc, MyClubTrainingStatTBL::GetString(trained));
    return box;
}

Ref<PlayerTrainingResultEffectBoxUI> PlayerTrainingResultEffectBoxUI::Open(const Shared<PlayerBase>& upgraded) {
    auto box = OpenForm(upgraded, true);
    if (!box) return {};
    box->uiOverall.Apply(Card::Utility::GetCardClassName(upgraded->cardClassTID()), upgraded->overall());
    for (size_t row = 0; PlayerStat stat : MyClub::Growth::MainStats(upgraded->isPitcher()))
        box->uiStats.at(row++).Apply(Manage::Utility::GetStatName(stat), upgraded->GetStat(stat));
    return box;
}
