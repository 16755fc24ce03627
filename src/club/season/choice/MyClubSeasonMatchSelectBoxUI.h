#pragma once
#include "facts/match/PlayModuleType.h"
#include "facts/match/SetInfo.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class GameCountUI;
class PlayChoiceUI;
class Text;
class Toggle;

// Asks how the next game is to be played, on a level whose games don't pay: by hand, or watched, several in a row.
class MyClubSeasonMatchSelectBoxUI : public UIBase {
public:
    struct SetInfo {
        Match::PlayType playType = Match::PlayType::Play;
        int playCount = 20;
        Match::PlayStyle playStyle = Match::PlayStyle::All;
        int ticketUID = 0;
        bool bUseHighlightSkip = false;
        Action<const SetInfo&> onMatchStat;
    };

    static SetInfo GetSetInfo();  // as it was left
    static Ref<MyClubSeasonMatchSelectBoxUI> Open(const SetInfo& setInfo);
    static void Close();

    void OnBackKey() override { SetActive(false); }

private:
    void Apply(const SetInfo& setInfo);
    void Select(Match::PlayType type);
    void ShowStartInning();
    void ShowSkip(bool isHighlight);

    void OnClickMode(Match::PlayType type);
    void OnChangeSkip();
    void OnClickOK();
    void OnClickCancel();
    void OnClickClose();

    SetInfo mSetInfo;

    Ref<PlayChoiceUI> button_Action, button_Highlight;
    Ref<SceneObject> go_SkipGroup;
    Ref<Toggle> toggle_useSkip;
    Ref<Text> text_Desc, label_Beginner, label_skipCount, label_toggleDesc;
    Ref<GameCountUI> sliderUI;

    FIELDS(UIBase, button_Action, button_Highlight, go_SkipGroup, toggle_useSkip, text_Desc, label_Beginner,
           label_skipCount, label_toggleDesc, sliderUI)
    METHODS(OnClickMode, OnChangeSkip, OnClickOK, OnClickCancel, OnClickClose)
};
