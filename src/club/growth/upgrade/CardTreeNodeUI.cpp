#include "club/growth/upgrade/CardTreeNodeUI.h"

#include "cards/growth/UpgradeTables.h"
#include "cardviews/card/CardUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "facts/club/PromoteUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"

COMPONENT(CardTreeNodeUI)

void CardTreeNodeUI::Apply(const Shared<PlayerBase>& design, const PlayerBase& own) {
    constexpr int otherClassColor = 2;
    const bool isOwn = design->cardTID() == own.cardTID();
    const auto shown = isOwn ? own.Clone() : MyClub::Utility::AsUpgraded(own, design->cardTID());
    uiCard->SetPlayer(shown);
    uiCard->SetActiveCondition(false);
    UIUtil::SetActive(go_Own, isOwn);
    const std::string& title = shown->playerData()->titleName;
    UIUtil::SetText(label_Kind, title.empty() ? Card::Utility::GetCardKindName(shown->cardKindTID()) : title);
    const int gain = shown->overall() - own.overall();
    const bool isLoss = gain < 0 && shown->baseOverall() > own.baseOverall();  // the work on him outweighs it
    // The skills he begins with are drawn by chance, and come on top.
    UIUtil::SetText(label_Overall,
                    isOwn      ? Texts::overallOfCard
                    : gain > 0 ? Texts::overallAndGain
                    : isLoss   ? Texts::overallAndLoss
                               : Texts::overallAtLeast,
                    shown->overall(), std::abs(gain));
    UIUtil::SetText(label_ClassName, Card::Utility::GetCardClassName(shown->cardClassTID()));

    auto look = MyClubCardTreeTBL::GetData(shown->cardClassTID());
    if (!look) return;
    UIUtil::SetImage(sprite_Class, UIUtil::GetAtlas("MyClubCardTreeIcon"), look->bgName);
    UIUtil::SetColor(label_ClassName, shown->cardClassTID() == own.cardClassTID() ? look->colorTID : otherClassColor);
}
