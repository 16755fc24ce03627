#include "match/screens/board/PlayerTendencyToolTipUI.h"

#include "cardviews/skills/PlayerSkillToolTipUI.h"
#include "match/data/Player.h"
#include "match/rules/PlayerTendency.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PlayerTendencyToolTipUI)

void PlayerTendencyToolTipUI::Apply(const Match::Player& player) {
    if (skillGroup) skillGroup->Apply(player.playerBase);
    auto habit = player.tendency->data[0];
    UIUtil::SetActive(activeTendencyGroup, bool(habit));
    UIUtil::SetActive(inActiveTendencyGroup, !habit);
    if (!habit) return;
    auto show = [](const Ref<Text>& label, std::string_view text) {
        UIUtil::SetActive(label, !text.empty());
        UIUtil::SetText(label, text);
    };
    show(label_Name, habit->name);
    show(label_Desc, AppString::GetString(habit->descTID));
}
