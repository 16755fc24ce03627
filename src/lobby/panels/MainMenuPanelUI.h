#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class MainMenuPanelBase;

// The lobby's panels: one for each mode, the shop's banners and offers.
class MainMenuPanelUI : public UIBase {
public:
    NESTED_ENUM(Contents, QuickMatch, MyClub, League, ClubUnion, EventMatch, Challenge, Today, Max)

    // A panel that leads into a mode.
    class Panel : public Component {
    public:
        virtual void Set(Action<> onClick);

    private:
        Ref<MainMenuPanelBase> panelBase;

        FIELDS(Component, panelBase)
    };

    void Init() override;
    void Refresh();

private:
    void InitPanels();
    void OnQuickMatch();
    void OnMyClub();
    void OnEventMode();
    void OnChallenge();
    void OnToday();

    Ref<Panel> myClubPanel, champPanel, quickMatchPanel, todayPanel, challengePanel;

    FIELDS(UIBase, myClubPanel, champPanel, quickMatchPanel, todayPanel, challengePanel)
};
