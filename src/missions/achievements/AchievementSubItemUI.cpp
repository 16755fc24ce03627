#include "missions/achievements/AchievementSubItemUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Text.h"
#include "texts/Achievements.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitItemUI.h"

COMPONENT(AchievementSubItemUI)

void AchievementSubItemUI::Apply(const Achievement::Item& item) {
    bool isComplete = item.state() == MissionItem::State::CompleteLock;
    UIUtil::SetText(text_Title, Texts::stepAndAchievement, item.step, item.title());
    UIUtil::SetText(text_Desc, item.description());
    UIUtil::SetActive(go_Complete, isComplete);
    cg_ItemIcons->SetAlpha(isComplete ? float(completeItemAlpha) / 255 : 1);
    for (size_t i = 0; i < unitItemUIs.size(); ++i) {
        unitItemUIs[i]->SetActive(i < item.lstReward.size());
        if (i < item.lstReward.size())
            unitItemUIs[i]->Apply(item.lstReward[i].itemTID, item.lstReward[i].itemCount, UnitItemUI::NameType::COUNT);
    }
}
