#include "modes/championship/official/room/ChampionshipOfficialRewardDetailBoxUI.h"

#include "cards/items/ItemUtility.h"
#include "facts/championship/ChampionshipUtility.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(ChampionshipOfficialRewardDetailItemUI)
COMPONENT(ChampionshipOfficialRewardDetailBoxUI)
POPUP(ChampionshipOfficialRewardDetailBoxUI, 136, Popup::Page, 920, UIResc(2032))

using Championship::RankType;

void ChampionshipOfficialRewardDetailItemUI::Apply(RankType rank, const ItemUnit& reward, bool isDivision) {
    unit_Reward->Apply(reward.itemTID, reward.itemCount, UnitItemUI::NameType::MONEY);
    UIUtil::SetText(label_Rank, Championship::Utility::GetRankName(rank, isDivision));
    UIUtil::SetActive(go_WinnerTag, rank == RankType::Winner);
    UIUtil::SetActive(go_SecondTag, rank == RankType::Second);
    UIUtil::SetActive(go_CommonTag, rank > RankType::Second);
}

void ChampionshipOfficialRewardDetailBoxUI::Open(int officialID) {
    Net::Ask<Net::A_CHAMP_OFFICIAL_DETAILINFO_REWARD>(Net::R_CHAMP_OFFICIAL_DETAILINFO_REWARD{officialID},
                                                      [](auto& told) { Open(told); });
}

void ChampionshipOfficialRewardDetailBoxUI::Open(const Net::A_CHAMP_OFFICIAL_DETAILINFO_REWARD& told) {
    auto box = MainUI::Open<ChampionshipOfficialRewardDetailBoxUI>(UI::ChampionshipOfficialRewardDetailBoxUI);
    if (box) box->Apply(told);
}

void ChampionshipOfficialRewardDetailBoxUI::Apply(const Net::A_CHAMP_OFFICIAL_DETAILINFO_REWARD& told) {
    constexpr int mostOfOneGroup = 8;
    const auto entry = ChampionshipEntryOptionTBL::GetData(told.entryTID);
    const bool isDivision = entry && entry->entryMax > mostOfOneGroup;
    Championship::Reward rewards;
    for (auto& prize : told.rewards) rewards.Add(RankType(int(prize.rank)), {prize.itemTID, prize.itemCount});
    unit_Scroll->RemoveAll();
    for (int rank = +RankType::Winner; rank < +RankType::Max; ++rank)
        if (const ItemUnit reward = rewards.Get(RankType(rank)); reward.isValid())
            unit_Scroll->AddItem<ChampionshipOfficialRewardDetailItemUI>()->Apply(RankType(rank), reward, isDivision);
    unit_Scroll->ResetPosition();
}

void ChampionshipOfficialRewardDetailBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    SetActive(false);
}
