#include "club/season/start/MyClubSeasonStartRewardUI.h"

#include "cards/items/ItemRules.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/tables/SeasonRewardTables.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"
#include "ui/pictures/IconUtility.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(MyClubSeasonStartRewardUI)

using Items::Utility::GetItemNameWithCount;

void MyClubSeasonStartRewardUI::Apply(int level, Series series) {
    SetActive(series == Series::PostSeason ? ApplyChampion(level) : ApplyGameReward(level));
}

bool MyClubSeasonStartRewardUI::ApplyGameReward(int level) {
    UIUtil::SetText(text_Title, Texts::eachGame);
    auto setting = SeasonSettingDifficultTBL::GetData(level);
    if (!setting) return false;
    if (!setting->isGameReward) {
        ShowNothing(Texts::onlyGameGoalsPay);
        return true;
    }
    auto win = SeasonResultGameTBL::GetData(level, SeasonResultGameData::byHand, SeasonResultGameData::win);
    if (!win) return false;
    const int gold = Manage::Utility::GetMoneyItemTID(MoneyType::Gold);
    ShowItem(gold, Format(AppString::GetString(Texts::forWin), GetItemNameWithCount(gold, win->goldValue)));
    return true;
}

bool MyClubSeasonStartRewardUI::ApplyChampion(int level) {
    constexpr int champion = 1;
    const bool wasWon = MyClub::Utility::seasonMgr().levelMgr.GetData(level).isFirstWin;
    UIUtil::SetText(text_Title, wasWon ? Texts::title : Texts::firstTitle);
    auto setting = SeasonSettingDifficultTBL::GetData(level);
    auto prize = SeasonPostSeasonRewardTBL::GetData(level, champion);
    if (!setting || !prize) return false;
    if (!wasWon) {
        auto first = SeasonWinFirstRewardTBL::GetData(level, champion);
        if (first) ShowItem(first->rewardItem.itemTID, Manage::Utility::GetItemName(first->rewardItem.itemTID));
        return bool(first);
    }
    auto& item = prize->rewardItem;
    if (setting->isGameReward)
        ShowItem(item.itemTID, GetItemNameWithCount(item.itemTID, item.itemCount));
    else
        ShowNothing(Texts::onlyFirstTitlePays);
    return true;
}

void MyClubSeasonStartRewardUI::ShowItem(int itemTID, std::string_view text) {
    unit_ItemUI->SetActive(true);
    go_Nothing->SetActive(false);
    unit_ItemUI->Apply(itemTID, 1, UnitItemUI::NameType::NAME);
    UIUtil::SetText(text_Reward, text);
}

void MyClubSeasonStartRewardUI::ShowNothing(int stringID) {
    unit_ItemUI->SetActive(false);
    go_Nothing->SetActive(true);
    UIUtil::SetText(text_Reward, stringID);
}
