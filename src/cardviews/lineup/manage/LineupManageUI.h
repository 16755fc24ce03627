#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class LineupManageGraphUI;
class LineupManageListUI;
class LineupManageSubLitUI;
class LineupManageTabUI;
class LineupManageTeamDeckUI;
class LineupManageTopUI;
class LineupOfferUI;
class UIManager;

// A team's lineup above; below it a graph, the cards that could come in, or its decks. Two picked cards open the
// popup that offers their swap. Whether that is allowed the owner decides, who then applies the record again.
class LineupManageUI : public UIBase {
public:
    static Ref<LineupManageUI> Active(const Ref<UIManager>& manager, int slot, const Ref<SceneObject>& parent);

    void Init() override;
    void Apply(const Shared<LineupUI::SetInfo>& info);  // none hides the screen
    void Refresh();  // its cards or decks have changed: unless others play now, all stays where it was scrolled to
    const Shared<LineupUI::SetInfo>& setInfo() const { return mSetInfo; }
    const Ref<LineupManageListUI>& lineupList() const { return lineupUI; }
    const Ref<LineupManageSubLitUI>& subList() const { return subListUI; }

    void OnMainTabChange(LineupUI::MainTab tab);
    void OnSubTabChange(LineupUI::SubTab tab);
    void OnSelectPlayer(Shared<PlayerBase> card);
    void OnLogPressPlayer(Shared<PlayerBase> card);
    void OnSelectSubPlayer(Shared<PlayerBase> card);

    Action<> onShortCutTeamDeck;

private:
    void ShowLineup(bool isAnimated);
    void ShowOffer();
    void ShowLowerHalf();
    void ShowDeckMarkers();
    void ShowPicks();
    void OnPicked(int sourceBefore);
    void OnResetSelected(bool isChanged);
    void OnChangeGraph(LineupUI::GraphType type);
    void OnFilterPlayer(int filter);
    void OnSortingPlayer(LineupUI::PlayerSort sort);
    void OnClickFormation();

    Ref<LineupManageTopUI> topUI;
    Ref<LineupManageListUI> lineupUI;
    // What only his own lineup needs, and the lower half: a template may leave them out as a whole.
    Ref<LineupOfferUI> offerUI;
    Ref<SceneObject> go_Hint;  // there while nobody is offered
    Ref<LineupManageTabUI> tabUI;
    Ref<LineupManageSubLitUI> subListUI;
    Ref<LineupManageGraphUI> graphUI;
    Ref<LineupManageTeamDeckUI> teamDeckUI;
    Shared<LineupUI::SetInfo> mSetInfo;

    FIELDS(UIBase, topUI, lineupUI, offerUI, go_Hint, tabUI, subListUI, graphUI, teamDeckUI)
};
