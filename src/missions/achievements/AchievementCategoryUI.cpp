#include "missions/achievements/AchievementCategoryUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(AchievementCategoryUI)

void AchievementCategoryUI::Apply(SetInfo info) {
    setInfo = std::move(info);
    UIUtil::SetText(text_Title, setInfo.title);
    text_Title->SetColorOption(setInfo.isSelect ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    UIUtil::SetActive(go_Select, setInfo.isSelect);
    UIUtil::SetActive(go_NotiIcon, setInfo.hasReward);
}

void AchievementCategoryUI::OnClickCategory() {
    AppSound::PlayUISound(UIEffectSound::Select);
    auto onClick = setInfo.onClick;  // it gives this tab another one
    onClick(setInfo.index);
}
