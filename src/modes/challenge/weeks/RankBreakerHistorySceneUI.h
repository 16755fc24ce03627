#pragma once
#include "protocol/packets/ChallengePackets.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Text;
class UnitScrollRectUI;

struct PastWeek {
    using Page = Net::A_RANKBREAKER_HISTORY;

    Page::Season season;
    std::vector<Page::Ranker> rankers;  // by their day
};

// A ranker of a past week.
class RankBreakerHistoryRankerListItemUI : public UIBase {
public:
    void Apply(int index, const PastWeek::Page::Ranker& ranker);

private:
    Ref<SceneObject> go_Stripe;
    Ref<Text> label_Day, label_RankerName, label_Rank;

    FIELDS(UIBase, go_Stripe, label_Day, label_RankerName, label_Rank)
};

// A past week, with the way to those before and after it.
class RankBreakerHistoryPanelUI : public UIBase {
public:
    void Apply(const PastWeek* week, int lastSeasonNo);

    Action<int> onChangeSeason;  // a step: -1 or 1

private:
    void OnClickPrev() { onChangeSeason(-1); }
    void OnClickNext() { onChangeSeason(1); }
    void OnClickDesc();

    std::string desc;
    Ref<Button> btn_Prev, btn_Next;
    Ref<Text> label_Week, label_Period;
    Ref<UnitScrollRectUI> unit_scrollRect;

    FIELDS(UIBase, btn_Prev, btn_Next, label_Week, label_Period, unit_scrollRect)
    METHODS(OnClickPrev, OnClickNext, OnClickDesc)
};

// One of the three who were rankers most often.
class RankBreakerHistoryBestRankerListItemUI : public UIBase {
public:
    void Apply(const PastWeek::Page::TopRanker& ranker);

private:
    Ref<Text> label_inviteCount, label_RankerName;
    Ref<Image> Img_BG, Img_Flag;

    FIELDS(UIBase, label_inviteCount, label_RankerName, Img_BG, Img_Flag)
};

class RankBreakerHistoryBestPanelUI : public UIBase {
public:
    void Apply(std::vector<PastWeek::Page::TopRanker> topRankers);

private:
    std::vector<Ref<RankBreakerHistoryBestRankerListItemUI>> itemUI;
    Ref<SceneObject> go_Empty;

    FIELDS(UIBase, itemUI, go_Empty)
};

// The weeks that are over.
class RankBreakerHistorySceneUI : public UIBase {
public:
    void Init() override;
    void Apply(const std::vector<PastWeek::Page::TopRanker>& topRankers);
    void Apply(const PastWeek* week, int selSeasonNo, int lastSeasonNo);

    Action<int> onChangeSeason;  // a step: -1 or 1

private:
    Ref<RankBreakerHistoryPanelUI> ui_RightPanel;
    Ref<RankBreakerHistoryBestPanelUI> ui_LeftPanel;
    Ref<SceneObject> ui_EmptyPanel;

    FIELDS(UIBase, ui_RightPanel, ui_LeftPanel, ui_EmptyPanel)
};
