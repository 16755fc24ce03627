#include "club/coach/screens/HeadCoachTargetsUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

COMPONENT(HeadCoachTargetsUI)

void HeadCoachTargetsUI::Apply(std::span<const Row<MyClubLineupDefineData>> targets) {
    using State = ColorUnit::State;
    for (size_t i = 0; i < text_Names.size(); ++i) {
        auto target = i < targets.size() ? targets[i] : Row<MyClubLineupDefineData>();
        auto colour = !target ? State::Custom0 : target->IsIncludedOnly(true) ? State::Custom1 : State::Custom2;
        UIUtil::SetActive(image_Bgs[i], showsUnused || targets.empty() || i < targets.size());
        UIUtil::SetText(text_Names[i], target ? target->stringID : unusedStringID);
        text_Names[i]->SetColorOption(colour);
        image_Bgs[i]->SetColorOption(colour);
    }
}
