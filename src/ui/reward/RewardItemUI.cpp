#include "ui/reward/RewardItemUI.h"

#include <algorithm>
#include <numeric>

#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"
#include "runtime/ui/Text.h"
#include "texts/Rewards.h"
#include "ui/UIUtil.h"

COMPONENT(RewardItemUI)
RECORD(RewardItemUI::ItemUI)
COMPONENT(NextLevelUnitUI)

void RewardItemUI::SetInfo::Add(const ItemUnitEx& item) {
    if (item.isValid()) lst.push_back(item);
}

std::array<int, 5> RewardItemUI::GetLevels(int reached, int maxLevel) {
    std::array<int, 5> levels;
    std::iota(levels.begin(), levels.end(), std::min(reached, maxLevel - int(levels.size()) + 1));
    return levels;
}

void RewardItemUI::Apply(const SetInfo& setInfo) {
    for (size_t i = 0; i < uiItems.size(); ++i) {
        UIUtil::SetActive(uiItems[i].uiItem, i < setInfo.lst.size());
        if (i < setInfo.lst.size()) uiItems[i].uiItem->Apply(setInfo.lst[i], setInfo.nameType);
    }
    int reached = UserInfo::Inst().account.accountLevel();
    auto levels = GetLevels(reached, UserLevelTBL::maxLevel());
    for (size_t i = 0; i < std::min(uiUnits.size(), levels.size()); ++i) uiUnits[i]->Apply(levels[i], reached);
}

void RewardItemUI::OnShown() { AppSound::PlayUISound(UIEffectSound::RewardShow); }

bool RewardItemUI::isPlayEnd() const {
    return std::ranges::any_of(uiItems,
                               [](const ItemUI& slot) { return slot.uiItem->isActive() && !slot.anim->isPlaying(); });
}

void NextLevelUnitUI::Apply(int level, int reached) {
    auto row = UserLevelTBL::GetDataByLevel(level);
    object().SetActive(bool(row));
    if (!row) return;
    UIUtil::SetText(label_Level, Texts::levelSoMuch, level);
    UIUtil::SetActive(go_Current, level == reached);
    UIUtil::SetActive(go_Received, level <= reached);
    uiReward->SetEmpty("-");
    uiReward->Apply(row->giftItemID, row->giftItemValue, UnitItemUI::NameType::xCOUNT);
}
