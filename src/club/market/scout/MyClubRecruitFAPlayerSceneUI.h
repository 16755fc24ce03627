#pragma once
#include "ui/UIBase.h"
#include "ui/widgets/Countdown.h"

class Button;
class MyClubRecruitFAPlayerSlotUI;
class Text;
namespace MyClub {
struct RecruitFASlot;
}

// The free agents of the day side by side, the club's scouter above them, and a video that brings others.
class MyClubRecruitFAPlayerSceneUI : public UIBase {
public:
    void Init() override;
    void Refresh();

    Action<const MyClub::RecruitFASlot&> onRecruit, onOpen;
    Action<> onStaff, onAd;
    Action<> onExpirePlayer;  // they have left

protected:
    void OnFrame() override;

private:
    void SetSlots();
    void SetStaff();
    void SetAd();
    void ShowTimeOfOffer();
    void OnClickStaff() { onStaff(); }
    void OnClickAd() { onAd(); }

    std::vector<Ref<MyClubRecruitFAPlayerSlotUI>> uiSlots;
    Ref<Text> text_Staff, text_Ad;
    Ref<Button> button_Ad;
    Countdown offer, contract;

    FIELDS(UIBase, uiSlots, text_Staff, text_Ad, button_Ad)
    METHODS(OnClickStaff, OnClickAd)
};
