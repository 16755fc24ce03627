#include "match/screens/board/GameHighlightInningUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(GameHighlightInningUI)

void GameHighlightInningUI::SetClip(int inning, Match::InningType half, int outs, Match::BaseRunnerState runners) {
    const Shared<Atlas> atlas = UIUtil::GetAtlas("Highlight");
    UIUtil::SetImage(imgInning, atlas, Format("HL_{0}", inning));
    UIUtil::SetImage(imgField, atlas, half == Match::InningType::Top ? "H_IMG_004" : "H_IMG_005");
    UIUtil::SetImage(imgOut, atlas, outs == 0 ? "H_IMG_008" : outs == 1 ? "H_IMG_006" : "H_IMG_007");

    using enum Match::BaseRunnerState;
    auto isOneOf = [&](auto... states) { return runners == BaseFull || ((runners == states) || ...); };
    UIUtil::SetActive(imgRunner.at(0), isOneOf(Base1B, Base1B2B, Base1B3B));
    UIUtil::SetActive(imgRunner.at(1), isOneOf(Base2B, Base1B2B, Base2B3B));
    UIUtil::SetActive(imgRunner.at(2), isOneOf(Base3B, Base1B3B, Base2B3B));
}
