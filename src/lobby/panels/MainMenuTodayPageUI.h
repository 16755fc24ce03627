#pragma once
#include "lobby/panels/TodayPanel.h"
#include "runtime/object/Record.h"

class Image;
class UILabel;

// A game of the league today: who plays, and when, or how it stands.
class MainMenuTodayPageUI : public UIBase {
public:
    using PageData = MainMenuPanelUI::TodayPanel::PageData;

    class TeamUI : public Record {
    public:
        void Set(const PageData::Team& team);

    private:
        Ref<Text> text_startingPitcher;
        Ref<Image> image_Emblem;

        FIELDS(Record, text_startingPitcher, image_Emblem)
    };

    void Apply(const PageData& pageData);

private:
    void SetFrameUI(const PageData& pageData);

    TeamUI leftTeamUI, rightTeamUI;
    Ref<Text> text_Round, text_StadiumRound, text_TimeOrCancel;
    Ref<UILabel> text_Score;  // Normal while they play, Custom0 afterwards
    Ref<Image> case_Bg_Default;
    Ref<SceneObject> case_Bg_Cancel, case_OnAir, case_OffAir, case_NonPreparation;

    FIELDS(UIBase, leftTeamUI, rightTeamUI, text_Round, text_StadiumRound, text_TimeOrCancel, text_Score,
           case_Bg_Default, case_Bg_Cancel, case_OnAir, case_OffAir, case_NonPreparation)
};
