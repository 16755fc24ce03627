#include "club/growth/enhance/MyClubPromoteEnhanceStatUI.h"

#include "cards/growth/GrowthRules.h"
#include "cards/utility/PlayerUtility.h"
#include "engine/core/GameGlobal.h"
#include "facts/club/EnhanceUtility.h"
#include "runtime/object/Reflect.h"
#include "texts/Enhance.h"
#include "ui/UIUtil.h"
#include "ui/style/UIColorGroup.h"

COMPONENT(MyClubPromoteEnhanceStatUI)
COMPONENT(UnitAddStat)

void MyClubPromoteEnhanceStatUI::Apply(bool isPitcher, const StatUnit& before, const StatUnit& after) {
    using MyClub::Utility::GetCustomCardOverall;
    overrall->Apply(AppString::GetString(Texts::overallEnhanced), GetCustomCardOverall(isPitcher, before),
                    GetCustomCardOverall(isPitcher, after));
    for (size_t i = 0; auto rating : MyClub::Growth::MainStats(isPitcher))
        unitStat.at(i++)->Apply(Manage::Utility::GetStatName(rating), before.Get(rating), after.Get(rating));
}

void UnitAddStat::Apply(std::string_view title, int before, int after) {
    using enum ColorUnit::State;
    auto change = after > before ? Custom0 : after < before ? Custom1 : Normal;
    UIUtil::SetText(txtTitle, title);
    UIUtil::SetText(txtStat, "{0}", before);
    UIUtil::SetText(txtAddStat, "{0}", after);
    txtAddStat->SetColorOption(change);
    if (!barKept) return;
    auto best = float(GameGlobal::maxStatusLimit());
    UIUtil::SetSlider(barKept, float(std::min(before, after)) / best);
    UIUtil::SetSlider(barChange, float(std::max(before, after)) / best);
    ColorUnitUtility::SetColorUnit(Ref<SceneObject>(&barChange->fillRect->object()), change);
}
