#include "club/versus/records/MyClubVersusRecordUserRankUI.h"

#include "club/versus/VersusPrizes.h"
#include "club/versus/ranks/RankRows.h"
#include "facts/versus/WeeklyResultTables.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/Versus.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MyClubVersusRecordUserRankUI)

using MyClub::VersusRankType;

static VersusRankType RankTypeOf(size_t filter) { return VersusRankType(+VersusRankType::Succesive + int(filter)); }

void MyClubVersusRecordUserRankUI::Apply(MyClub::VersusType type) {
    versusType = type;
    AskFor(VersusRankType::Succesive);
}

void MyClubVersusRecordUserRankUI::Refresh(const MyClub::VersusUserRank& ranks) {
    constexpr int place = 931165, noRank = 929147;
    constexpr int names[] = {931159, 931160, 931161};  // by filter
    selFilter = VersusRankType(ranks.recordType);
    for (size_t i = 0; i < toggle_Filters.size(); ++i) {
        UIUtil::SetButtonName(toggle_Filters[i], names[i]);
        toggle_Filters[i]->SetOn(RankTypeOf(i) == selFilter);
        if (RankTypeOf(i) == selFilter) UIUtil::SetText(text_RankType, names[i]);
    }
    if (ranks.recordRanking < 1)
        UIUtil::SetText(text_Rank, noRank);
    else
        UIUtil::SetText(text_Rank, place, ranks.recordRanking);
    UIUtil::SetText(text_RankValue, MyClubVersusUserRankListItemUI::ValueText(selFilter, ranks.recordPoint));
    auto prize = MyClubVersusWeeklyResultRankTBL::GetData(+versusType, selFilter, ranks.recordRanking);
    MyClub::Utility::ShowVersusPrize(prize ? &prize->item : nullptr, uiReward, toolTipRc);
    UIUtil::SetActive(go_RewardEmpty, !prize);

    uiScrollRect->RemoveAll();
    for (auto& user : ranks.users)
        if (user.winPoint > 0)
            uiScrollRect->AddItem<MyClubVersusUserRankListItemUI>()->Apply(uiScrollRect->count() - 1, versusType,
                                                                           selFilter, user);
    uiScrollRect->ResetPosition();
    UIUtil::SetActive(go_Empty, uiScrollRect->count() == 0);
}

void MyClubVersusRecordUserRankUI::OnClickFilter(bool on) {
    auto chosen = std::ranges::find_if(toggle_Filters, [](auto& toggle) { return toggle->isOn(); });
    const auto rankType = RankTypeOf(size_t(chosen - toggle_Filters.begin()));
    if (!on || rankType == selFilter) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    AskFor(rankType);
}

void MyClubVersusRecordUserRankUI::AskFor(VersusRankType rankType) {
    constexpr int firstPage = 1;
    Net::GProtocol::OnSend_R_VERSUS_USER_TOP_RANK(rankType, versusType, firstPage);
}
