#pragma once
#include "lobby/scene/LobbySky.h"
#include "ui/UIBase.h"

class MainMenuPanelUI;
class MainMenuQuickMenuUI;
class Text;

// The lobby's panels and quick menu over any other screen: the way home and everywhere else.
class HomeMenuBoxUI : public UIBase {
public:
    static void Open();
    static void Close();

    void Init() override;
    bool Shuts() override;

protected:
    void OnFrame() override { sky.Follow(), stadium.Follow(); }

private:
    void ShowSky();
    void OnClose();

    LobbySky sky, stadium;
    Ref<Text> text_Title;
    Ref<MainMenuPanelUI> panelUI;
    Ref<MainMenuQuickMenuUI> quickMenuUI;

    FIELDS(UIBase, sky, stadium, text_Title)
    METHODS(OnClose)
};
