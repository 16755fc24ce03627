#include "match/screens/autoplay/SimulationPlayLogItemUI.h"

#include "foundation/AppString.h"
#include "match/replay/ReplayManager.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AutoPlay.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"

COMPONENT(SimulationPlayLogItemUI)

namespace {
using Shade = ColorUnit::State;

bool IsBetween(ClipType play, ClipType first, ClipType last) { return play >= first && play <= last; }

Shade ShadeOf(ClipType play) {
    using enum ClipType;
    if (IsBetween(play, hr, hr4) || play == bunt_hr) return Shade::Custom3;
    if (IsBetween(play, hit1, hit3) || IsBetween(play, bunt_hit1, bunt_hit3) || IsBetween(play, bb, ibb))
        return Shade::Custom1;
    const bool isOut = play == infield_ground_out || play == inField_fly_out || play == outField_ground_out ||
                       play == outField_fly_out || play == double_play || play == triple_play || play == so;
    return isOut ? Shade::Custom2 : Shade::Custom0;
}
}  // namespace

void SimulationPlayLogItemUI::ApplyNormal(const Match::Player& batter, int battingOrder, ClipType play, bool isEven) {
    Apply(batter, battingOrder, DataCenter::ReplayManager::Clip2String(play), isEven);
    img_ResultBg->SetColorOption(ShadeOf(play));
    UIUtil::SetActive(go_Current, false);
}

void SimulationPlayLogItemUI::ApplyCurrent(const Match::Player& batter, int battingOrder, bool isEven) {
    Apply(batter, battingOrder, AppString::GetString(Texts::atBat), isEven);
    img_ResultBg->SetColorOption(Shade::Custom0);
    UIUtil::SetActive(go_Current, true);
}

void SimulationPlayLogItemUI::Apply(const Match::Player& batter, int battingOrder, std::string_view result,
                                    bool isEven) const {
    UIUtil::SetText(txt_Player, Texts::orderAndName, battingOrder + 1, batter.name());
    UIUtil::SetText(txt_Result, result);
    img_Bg->SetColorOption(isEven ? Shade::Custom0 : Shade::Custom1);
}
