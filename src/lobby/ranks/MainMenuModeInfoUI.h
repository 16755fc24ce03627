#pragma once
#include "facts/lobby/MainMenuRanker.h"
#include "lobby/panels/MainMenuPanelUI.h"

class Image;
class PopupFrameUI;
class Text;
class UILabel;
class UnitTweener;

// What a mode has to tell before one enters it: up to three facts, and the best of its ladders.
class MainMenuModeInfoUI : public UIBase {
public:
    using Contents = MainMenuPanelUI::Contents;

    class DataItemUI : public Component {
    public:
        void Set(int title, std::string_view mainDesc, std::string_view subDesc);

    private:
        Ref<Text> text_Title, text_MainDesc, text_SubDesc;

        FIELDS(Component, text_Title, text_MainDesc, text_SubDesc)
    };
    class RankItmeUI : public Component {
    public:
        void Set(const MainMenu::Ranker* ranker, int place);  // a place without one is open

    private:
        Ref<UILabel> text_AccountName;  // Custom0 for an open place
        Ref<Text> text_Ranking;
        std::vector<Ref<SceneObject>> go_RankingGroups;  // the medals of the first three

        FIELDS(Component, text_AccountName, text_Ranking, go_RankingGroups)
    };
    class RankTabItemUI : public Component {
    public:
        void Set(int name);  // hidden without one
        void Select(bool isSelected);

    private:
        Ref<Button> button_Object;
        Ref<Text> text_Name;

        FIELDS(Component, button_Object, text_Name)
    };

    void Init() override;
    void SetContentsNo(Contents newContents) { contentsNo = newContents; }
    void ApplyMainInfo();  // from the manager of that mode
    void OnRankTabChange(int tabID);
    void OnBackKey() override { OnClickClose(); }

    Action<Contents, int> onEnter;

private:
    void Refresh();
    void ApplyBackground();
    void ApplyGroup(bool isCreate);
    void ApplyData();
    void ApplyTabNames();
    void AdjustTab();
    void RefreshRank();
    const MainMenu::Ranker* RankerAt(int index) const;  // of the chosen tab; none for an open place
    void OnClickEnter(int index) { onEnter(contentsNo, contentsNo == Contents::MyClub ? curTab + 1 : index); }
    void OnRankerDetail(int index);
    void OnClickClose() { SetActive(false); }

    Ref<PopupFrameUI> frameUI;
    Ref<SceneObject> go_BeforeCreate, go_AfterCreate, go_RankingGroup;
    std::vector<Ref<DataItemUI>> dataItemUIs;
    std::vector<Ref<RankItmeUI>> rankItmeUIs;
    std::vector<Ref<RankTabItemUI>> rankTabUIs;
    Ref<UnitTweener> unit_Tweener;
    Ref<Image> image_Background;
    Contents contentsNo = Contents::MyClub;
    int curTab = 0;

    FIELDS(UIBase, frameUI, go_BeforeCreate, go_AfterCreate, go_RankingGroup, dataItemUIs, rankItmeUIs, rankTabUIs,
           unit_Tweener, image_Background)
    METHODS(OnRankTabChange, OnClickEnter, OnRankerDetail, OnClickClose)
};
