#include "lobby/panels/MainMenuPanelUI.h"

#include "lobby/panels/MainMenuPanelBase.h"
#include "lobby/scene/MainMenuFunction.h"
#include "runtime/object/Reflect.h"

COMPONENT(MainMenuPanelUI)
COMPONENT(MainMenuPanelUI::Panel)

void MainMenuPanelUI::Panel::Set(Action<> onClick) {
    if (!panelBase) return;
    panelBase->Apply();
    panelBase->onAction = onClick;
}

void MainMenuPanelUI::Init() { InitPanels(); }

void MainMenuPanelUI::Refresh() { InitPanels(); }

void MainMenuPanelUI::InitPanels() {
    auto set = [this](const Ref<Panel>& panel, void (MainMenuPanelUI::*enter)()) {
        if (panel) panel->Set(Bind(this, enter));
    };
    set(myClubPanel, &MainMenuPanelUI::OnMyClub);
    set(champPanel, &MainMenuPanelUI::OnEventMode);
    set(quickMatchPanel, &MainMenuPanelUI::OnQuickMatch);
    set(todayPanel, &MainMenuPanelUI::OnToday);
    set(challengePanel, &MainMenuPanelUI::OnChallenge);
}

void MainMenuPanelUI::OnQuickMatch() { MainMenuFunction::EnterContents(Contents::QuickMatch, 0); }
void MainMenuPanelUI::OnMyClub() { MainMenuFunction::EnterContents(Contents::MyClub, 0); }
void MainMenuPanelUI::OnEventMode() { MainMenuFunction::EnterContents(Contents::EventMatch, 0); }
void MainMenuPanelUI::OnChallenge() { MainMenuFunction::EnterContents(Contents::Challenge, 0); }
void MainMenuPanelUI::OnToday() { MainMenuFunction::EnterContents(Contents::Today, 0); }
