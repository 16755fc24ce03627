#pragma once
#include "club/creation/TeamSelect.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class CanvasGroup;
class PageSnap;
class UnitScrollRectUI;
class UnitTeamUI;

// An emblem of the carousel: large in the middle, small and dim beside it.
class TeamSelectItemUI : public UIBase {
public:
    void Apply(int teamTID, Action<> onClick);
    void SetSelected(bool isSelected, bool atOnce);

private:
    void OnClickItem() { onClickItem(); }

    Ref<UnitTeamUI> teamMark;
    Ref<CanvasGroup> shade;
    Ref<SceneObject> go_Selected;
    Action<> onClickItem;

    FIELDS(UIBase, teamMark, shade, go_Selected)
    METHODS(OnClickItem)
};

// The carousel. It turns by dragging, by the wheel, by its arrows and by a tap on an emblem.
class TeamSelectListUI : public UIBase {
public:
    void Apply(const TeamSelect::SetInfo& setInfo);

    Action<const TeamSelect::TeamBase&> onPageChanged;

private:
    void Center(int page, bool atOnce);
    void OnPageChanging(int page);
    void OnPageChanged(int page);
    void OnPageClicked(int page);
    void OnClickArrow(int step) { OnPageClicked(centered + step); }

    Ref<UnitScrollRectUI> unitScollRect;
    Ref<PageSnap> scrollSnap;
    Ref<SceneObject> goLeftArrow, goRightArrow;
    std::vector<TeamSelect::TeamBase> teams;
    int centered = -1;

    FIELDS(UIBase, unitScollRect, scrollSnap, goLeftArrow, goRightArrow)
    METHODS(OnPageChanging, OnPageChanged, OnClickArrow)
};
