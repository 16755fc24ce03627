#include "club/ladder/records/MyClubVersusRecordUserRankUI.h"

#include "club/ladder/LadderRewards.h"
#include "club/ladder/ranks/RankRows.h"
#include "facts/ladder/WeeklyResultTables.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/LadderRecords.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(MyClubVersusRecordUserRankUI)

using MyClub::LadderRankType;

static LadderRankType RankTypeOf(size_t filter) { return LadderRankType(+LadderRankType::Successive + int(filter)); }

void MyClubVersusRecordUserRankUI::Apply(MyClub::LadderType type) {
    ladderType = type;
    AskFor(LadderRankType::Successive);
}

void MyClubVersusRecordUserRankUI::Refresh(const MyClub::LadderUserRank& ranks) {
    constexpr int names[] = {Texts::winsInRow, Texts::ranksHomeRuns, Texts::ranksStrikeouts};  // by filter
    selFilter = LadderRankType(ranks.recordType);
    for (size_t i = 0; i < toggle_Filters.size(); ++i) {
        UIUtil::SetButtonName(toggle_Filters[i], names[i]);
        toggle_Filters[i]->SetOn(RankTypeOf(i) == selFilter);
        if (RankTypeOf(i) == selFilter) UIUtil::SetText(text_RankType, names[i]);
    }
    if (ranks.recordRanking < 1)
        UIUtil::SetText(text_Rank, Texts::noRankYet);
    else
        UIUtil::SetText(text_Rank, Texts::placeWithCommas, ranks.recordRanking);
    UIUtil::SetText(text_RankValue, MyClubVersusUserRankListItemUI::ValueText(selFilter, ranks.recordPoint));
    auto prize = MyClubVersusWeeklyResultRankTBL::GetData(+ladderType, selFilter, ranks.recordRanking);
    MyClub::Utility::ShowLadderReward(prize ? &prize->item : nullptr, uiReward, toolTipRc);
    UIUtil::SetActive(go_RewardEmpty, !prize);

    uiScrollRect->RemoveAll();
    for (auto& user : ranks.users)
        if (user.winPoint > 0)
            uiScrollRect->AddItem<MyClubVersusUserRankListItemUI>()->Apply(uiScrollRect->count() - 1, ladderType,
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

void MyClubVersusRecordUserRankUI::AskFor(LadderRankType rankType) {
    constexpr int firstPage = 1;
    Net::GProtocol::AskForBest(this, rankType, ladderType, firstPage, [this](auto& best) { Refresh(best); });
}
