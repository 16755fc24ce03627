#include "club/growth/results/TrainedPlayerUI.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "cards/utility/PlayerUtility.h"
#include "facts/club/CardResults.h"
#include "facts/club/PromoteUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(TrainedPlayerUI)

void TrainedPlayerUI::Apply(const Shared<PlayerBase>& card, const Net::CardTrainingResult& trained) {
    const bool isRisen = card->overall() > trained.prevOverall;
    const bool isDone = card->myClubInfo->training.isTrainingMax();
    uiPlayer->Apply(card);
    UIUtil::SetText(label_Gain, "{0} +{1}", Manage::Utility::GetStatName(trained.detailStat),
                    trained.currStat - trained.prevStat);
    UIUtil::SetText(label_Before, "{0}", trained.prevOverall);
    UIUtil::SetText(label_Overall, "{0}", card->overall());
    label_Overall->SetColorOption(isRisen ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
    UIUtil::SetActive(go_Risen, isRisen);
    UIUtil::SetActive(go_Done, isDone && !isRisen);
    UIUtil::SetActive(slider_ToNext, !isDone && !isRisen);
    UIUtil::SetSlider(slider_ToNext, MyClub::Utility::WayToNextOverall(*card));
}
