#pragma once
#include "cardviews/card/UnitCardUI.h"
#include "facts/quickmatch/QuickMatchInfo.h"
#include "modes/quickmatch/setup/QuickMatchTeamListUI.h"
#include "ui/widgets/cards/UnitPlayerUI.h"
#include "ui/widgets/cards/UnitRecordUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

// A side of the match: its team, who plays it, and its starting pitcher. Turning the pitchers' pages chooses the
// starter, and so does a touch on him, which shows them all; the rest is for its screen to decide.
class QuickMatchCommonTeamUI : public UIBase {
public:
    void Init() override;
    bool Apply(const QuickMatch::Team& team, bool isCom);  // false while it has no team
    void SetEmptyTexts(int title, int description);
    void SetEnableTeamSelect(bool isEnabled);
    void SetEnableLineupChange(bool pitcher, bool lineup);

    Action<int> onSelectedTeam;
    Action<bool> onClickLineup;  // of the player's own side?
    Action<> onChangePitcher;    // the side has him already

private:
    QuickMatch::Team& side() const;
    void ShowOwner(const QuickMatch::Team& team);
    void ShowTeamDecks(const QuickMatch::Team& team);
    void ShowStarter(const QuickMatch::Team& team);
    void OnTurnPage(int step);
    void OnClickStarter();
    void ChooseStarter(const PlayerBase& pitcher);
    void OnClickLineup();

    Ref<SceneObject> go_Empty, go_Seleted, go_MyTeam, go_MyClub, go_TeamDecks, go_Rotation;
    Ref<Text> label_EmptyTitle, label_EmptyDesc;
    Ref<UnitTeamUI> uiTeam;
    Ref<QuickMatchTeamListUI> uiTeamList;
    Ref<Image> image_UserEmblem;
    Ref<Text> text_UserName, label_FieldType;
    Ref<Button> button_Lineup, button_Starter;
    std::vector<Ref<SceneObject>> teamDeckItem;
    Ref<UnitCardUI> cardUI_Pitcher;
    Ref<UnitPlayerUI> uiPlayer;
    Ref<UnitRecordUI> uiRecord;
    Ref<Text> label_OVR, label_Hand, text_PickNum;
    std::vector<Ref<Button>> button_Arrows;
    bool isMyTeam = false;

    FIELDS(UIBase, go_Empty, go_Seleted, go_MyTeam, go_MyClub, go_TeamDecks, go_Rotation, label_EmptyTitle,
           label_EmptyDesc, uiTeam, uiTeamList, image_UserEmblem, text_UserName, label_FieldType, button_Lineup,
           button_Starter, teamDeckItem, cardUI_Pitcher, uiPlayer, uiRecord, label_OVR, label_Hand, text_PickNum,
           button_Arrows)
    METHODS(OnTurnPage, OnClickStarter, OnClickLineup)
};
