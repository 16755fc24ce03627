#include "ui/reward/RewardClubUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(RewardClubUI)

void RewardClubUI::Apply(const SetInfo& setInfo) {
    if (!setInfo.isValid()) return;
    unit_Team->Apply(setInfo.teamTID);
    UIUtil::SetText(label_Score, setInfo.score);
    UIUtil::SetText(label_Next, setInfo.next);
    for (auto& part : {go_Light, go_Confetti}) UIUtil::SetActive(part, setInfo.isWon);
}

void RewardClubUI::OnShown() {
    if (go_Light->Active()) AppSound::PlayUISound(UIEffectSound::RewardShow);
}
