#pragma once
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Button;
class CoachCard;
class HeadCoachStatusUI;
class Text;

// The page of the club's head coach.
class TeamManageHeadCoachUI : public UIBase {
public:
    void Refresh();
    void PlayEffectContractHeadCoach();  // the card turns over, and comes back as his

protected:
    void OnFrame() override;
    void OnHidden() override;

private:
    void OnApplyCoachInfoUI();
    void SetNameXRemainTime();
    void RefreshButton();
    void RefreshTickets();
    void OnChangeCoach();
    void OnChangeEffEnd();
    void OnClickContract();
    void OnClickReContract();
    void OnClickDetails();

    Ref<CoachCard> uiCard;
    Ref<HeadCoachStatusUI> statusUI;
    Ref<Text> text_NameXRemainTime, text_Recruit_Ticket_Value, text_Recontract_Ticket_Value;
    Ref<Button> button_Detail, button_Recruit_Large;
    Ref<SceneObject> case_Empty, go_Empty, group_Expire, go_Renewal, go_ChangeCoach, go_ChangeCoach_BG,
        go_ChangeCoach_S_BG;
    Countdown contract;
    bool isChanging = false;  // the page still shows who was there before

    FIELDS(UIBase, uiCard, statusUI, text_NameXRemainTime, text_Recruit_Ticket_Value, text_Recontract_Ticket_Value,
           button_Detail, button_Recruit_Large, case_Empty, go_Empty, group_Expire, go_Renewal, go_ChangeCoach,
           go_ChangeCoach_BG, go_ChangeCoach_S_BG)
    METHODS(OnChangeCoach, OnChangeEffEnd, OnClickContract, OnClickReContract, OnClickDetails)
};
