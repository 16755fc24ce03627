#include "cardviews/lineup/list/LineupManageGraphUI.h"

#include "cards/utility/StatUtility.h"
#include "cardviews/lineup/CardFilter.h"
#include "engine/core/GameGlobal.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/LayoutRect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/motion/TweenValue.h"

COMPONENT(LineupManageGraphItemUI)
COMPONENT(LineupManageGraphUI)

namespace {
constexpr float secondsToAverage = 0.5f;
}

void LineupManageGraphItemUI::Apply(int value, int lineupAverage, int highOverall, bool isBatter, bool isAnimated) {
    const int top = std::max({highOverall, GameGlobal::maxStatusLimit(), 1});
    const bool isOnItsWay = tween->isPlaying() && value == current && lineupAverage == average && top == maximum;
    current = value;
    average = lineupAverage;
    maximum = top;
    isBatterMode = isBatter;
    if (isAnimated) return PlayTween();
    if (isOnItsWay) return;
    tween->Stop();
    ShowPart(1);
}

void LineupManageGraphItemUI::PlayTween() {
    tween->onPlaying = tween->onFinish = Bind(this, &LineupManageGraphItemUI::ShowPart);
    ShowPart(0);
    tween->Play(0, 1, (1 - float(average - current) / float(maximum)) * secondsToAverage);
}

void LineupManageGraphItemUI::ShowPart(float part) {
    float value = float(current) * part;
    auto raise = [&](const Ref<LayoutRect>& bar, float to) {
        if (bar) bar->SetAnchors({0, 0}, {1, std::min(to / float(maximum), 1.0f)});
    };
    raise(rectOver, value);
    raise(rectUnder, std::min(value, float(average)));
    UIUtil::SetText(txtValue, "{0}", int(value));
    ShowColors(part >= 1);
}

void LineupManageGraphItemUI::ShowColors(bool isFinished) {
    using enum ColorUnit::State;
    bool isUnder = isFinished && current < average, isOver = isFinished && current > average;
    for (auto& bar : {barUnder, barOver})
        if (bar) bar->SetColorOption(isUnder ? Custom2 : isBatterMode ? Custom0 : Custom1);
    txtValue->SetColorOption(isUnder ? Custom0 : isOver ? Custom1 : Normal);
}

void LineupManageGraphUI::Apply(const LineupUI::SetInfo& info) {
    RefreshGraph(info);
    std::vector<std::string> names;
    for (int type = 0; type < +LineupUI::GraphType::Max; ++type)
        names.push_back(LineupUI::GetGraphTypeName(LineupUI::GraphType(type), info.isBatter()));
    dropdownType->SetOptions(names);
    dropdownType->SetValue(+info.graphType);
}

void LineupManageGraphUI::RefreshGraph(const LineupUI::SetInfo& info) {
    PlayerList cards = info.GetLineupPlayerList();
    int average = info.GetGraphAverage(cards);
    graphItem->Apply(average, average, Manage::Utility::GetHighOverall(cards), info.isBatter(), info.isGraph());
}
