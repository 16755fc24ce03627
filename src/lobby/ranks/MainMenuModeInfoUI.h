#pragma once
#include "lobby/panels/MainMenuPanelUI.h"
#include "lobby/ranks/MainMenuRanker.h"

class Image;
class Text;
class UnitTweener;

// What a mode has to tell before one enters it: up to three facts, and the best of its ladders.
class MainMenuModeInfoUI : public UIBase {
public:
    using Contents = MainMenuPanelUI::Contents;

    struct MainMenuInfo {
        // of quick matches; 0 is no team
        int mostTeamTID = 0, mostCount = 0;
        int bestWinTeamTID = 0, bestERATeamTID = 0;
        float bestWinRate = 0, bestERA = 0;
        // of the club; below 1 there is none yet
        int myActionRank = 0, myHighlightRank = 0, myOverall = 0;
        bool isMyClubCreate = true;
        MainMenu::RankerEx rankers;
    };

    class DataItemUI : public Record {
    public:
        void Set(int title, std::string_view mainDesc, std::string_view subDesc = {});

    private:
        Ref<Text> text_Title, text_MainDesc, text_SubDesc;

        FIELDS(Record, text_Title, text_MainDesc, text_SubDesc)
    };
    class RankItmeUI : public Record {
    public:
        void Set(std::string_view name, int ranking);

    private:
        Ref<Text> text_AccountName, text_Ranking;
        std::vector<Ref<SceneObject>> go_RankingGroups;  // the medals of the first three

        FIELDS(Record, text_AccountName, text_Ranking, go_RankingGroups)
    };
    class RankTabItemUI : public Record {
    public:
        void Set(int name);
        void Select(bool isSelected);

    private:
        Ref<Button> button_Object;
        Ref<Text> text_Name;
        Ref<SceneObject> go_Line;

        FIELDS(Record, button_Object, text_Name, go_Line)
    };

    void SetContentsNo(Contents newContents) { contentsNo = newContents; }
    void ApplyMainInfo(MainMenuInfo info);
    void OnRankTabChange(int tabID);

    Action<Contents> onEnter;

private:
    void ApplyBackground();
    void ApplyData();
    void ApplyQuickMatch();
    void ApplyMyClub();
    void ApplyTabNames();
    void RefreshRank();
    void OnClickEnter() { onEnter(contentsNo); }
    void OnRankerDetail(int index);
    void OnClickClose() { SetActive(false); }

    Ref<SceneObject> go_BeforeCreate, go_AfterCreate, go_RankingGroup;
    std::vector<DataItemUI> dataItemUIs;
    std::vector<RankItmeUI> rankItmeUIs;
    std::vector<RankTabItemUI> rankTabUIs;
    Ref<UnitTweener> unit_Tweener;
    Ref<Image> image_Background;
    MainMenuInfo mainMenuInfo;
    Contents contentsNo = Contents::MyClub;
    int curTab = 0;

    FIELDS(UIBase, go_BeforeCreate, go_AfterCreate, go_RankingGroup, dataItemUIs, rankItmeUIs, rankTabUIs, unit_Tweener,
           image_Background)
    METHODS(OnRankTabChange, OnClickEnter, OnRankerDetail, OnClickClose)
};
