#pragma once
#include "ui/UIBase.h"

class MainMenuPanelUI;
class MainMenuQuickMenuUI;
class Text;

// The lobby's panels and quick menu over any other screen: the way home and everywhere else.
class HomeMenuBoxUI : public UIBase {
public:
    static void Open();
    static void Close();
    static void Refresh();

    void Init() override;
    bool Shuts() override;

private:
    void Apply();
    void OnClose();

    Ref<Text> text_Title;
    Ref<MainMenuPanelUI> panelUI;
    Ref<MainMenuQuickMenuUI> quickMenuUI;

    FIELDS(UIBase, text_Title)
    METHODS(OnClose)
};
