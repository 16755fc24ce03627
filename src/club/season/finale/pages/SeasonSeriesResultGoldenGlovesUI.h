/*
 * A page of glove winners, where the page just passes Apply on to its items and each looks up its
 * own award.
 */
#pragma once
#include "facts/season/awards/PlayerAwardType.h"
#include "ui/UIBase.h"

class UnitCardUI;
class UnitPlayerUI;

// Who has won the glove of one position.
class SeasonSeriesResultGGItemUI : public UIBase {
public:
    void Apply();

private:
    // Picks the award that Apply looks up; it is only read there.
    PlayerAwardType awardType{};
    Ref<UnitCardUI> unit_Card;
    Ref<UnitPlayerUI> unit_Player;
    Ref<SceneObject> go_MyTeamGroup;

    FIELDS(UIBase, awardType, unit_Card, unit_Player, go_MyTeamGroup)
};

class SeasonSeriesResultGoldenGlovesUI : public UIBase {
public:
    void Apply();

private:
    std::vector<Ref<SeasonSeriesResultGGItemUI>> uiItems;

    FIELDS(UIBase, uiItems)
};
