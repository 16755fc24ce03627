#include "cardviews/lineup/change/LineupChangeCompareUI.h"

#include "cards/PlayerBase.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Lineup.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitStatHigherUI.h"

COMPONENT(LineupChangeCompareUI)

void LineupChangeCompareUI::Apply(const Shared<PlayerBase>& source, const Shared<PlayerBase>& destination) {
    isPitcher = source->isPitcher();
    for (auto& group : {isPitcher ? pitcherSummary : batterSummary, isPitcher ? pitcherDetail : batterDetail})
        for (auto& row : group->children()) {
            row->Get<UnitStatCompareUI>()->Apply(source, destination, UnitEnum::Length::Short);
            row->GetBelow<UnitStatHigherUI>()->Apply({source, source->position()}, {destination, source->position()});
        }
    OnActiveDetail(false);
}

void LineupChangeCompareUI::OnActiveDetail(bool isDetail) {
    batterSummary->SetActive(!isPitcher && !isDetail);
    batterDetail->SetActive(!isPitcher && isDetail);
    pitcherSummary->SetActive(isPitcher && !isDetail);
    pitcherDetail->SetActive(isPitcher && isDetail);
    UIUtil::SetText(text_Title, isDetail ? Texts::allRatings : Texts::mainRatings);
}
