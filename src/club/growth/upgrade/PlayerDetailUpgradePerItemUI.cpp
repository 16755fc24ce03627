#include "club/growth/upgrade/PlayerDetailUpgradePerItemUI.h"

#include "cards/growth/GrowthRules.h"
#include "cards/growth/Odds.h"
#include "cards/growth/UpgradeTables.h"
#include "club/growth/upgrade/CardTreeNodeUI.h"
#include "facts/club/PromoteUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "texts/TranslatedString.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(PlayerDetailUpgradePerItemUI)

void PlayerDetailUpgradePerItemUI::Apply(const PlayerBase& own, const MyClubPromoteData& outcome,
                                         std::strong_ordering toNormal) {
    using enum ColorUnit::State;
    constexpr int hundredth = MyClub::Odds::onePercent / 100, rareBelow = 500, likelyFrom = 9000;
    auto design = MyClub::Growth::UpgradedDesign(*own.playerData(), outcome.growCardKindTID);
    uiKind->SetActive(bool(design));
    if (design) {
        const auto upgraded = MyClub::Utility::AsUpgraded(own, design->cardTID);
        uiKind->Apply(upgraded, own);
        UIUtil::SetText(label_Trained, Texts::overallFullyTrained, MyClub::Utility::OverallFullyTrained(*upgraded));
    }

    if (outcome.getProb < 1) {
        UIUtil::SetText(label_Prob, Texts::notPossible);
        return label_Prob->SetColorOption(Custom0);
    }
    const int hundredths = int((outcome.getProb + hundredth / 2) / hundredth);
    const char* mark = toNormal > 0 ? "<colorid=#13>▲</colorid> " : toNormal < 0 ? "<colorid=#22>▼</colorid> " : "";
    UIUtil::SetText(label_Prob, Format("{0}{1}.{2:D2}%", mark, hundredths / 100, hundredths % 100));
    label_Prob->SetColorOption(hundredths < rareBelow ? Custom1 : hundredths < likelyFrom ? Custom2 : Custom3);
}
