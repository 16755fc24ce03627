#pragma once
#include "ui/UIBase.h"

class Button;
class InputField;
class PopupFrameUI;
class Text;
class Toggle;

// A small window of the platform: it tells something, or asks for an answer. Its templates show those parts they need.
class PlatformWindowUI : public UIBase {
public:
    struct Content {
        std::string title, text;
        std::string accept, refuse;          // what the buttons say; empty: as the template has it
        Action<PlatformWindowUI&> onAccept;  // the window closes unless it was given an error
        Action<> onRefuse;
    };
    // In place of the one before.
    static Ref<PlatformWindowUI> Open(const std::string& kind, Content content);
    static void Close();
    static bool isOpen();

    std::string Entry() const;  // what the player wrote, without spaces around it
    void SetError(const std::string& sentence);
    bool wantsPush() const;
    bool wantsNightPush() const;

    void Init() override;
    bool Shuts() override;

private:
    void Apply();
    void OnAccept();
    void OnRefuse();

    Content content;
    bool hasError = false;
    Ref<PopupFrameUI> frameUI;
    Ref<Text> text_Body;
    Ref<Button> button_Accept, button_Refuse;
    Ref<InputField> input_Entry;
    Ref<Toggle> toggle_Push, toggle_NightPush;

    FIELDS(UIBase, frameUI, text_Body, button_Accept, button_Refuse, input_Entry, toggle_Push, toggle_NightPush)
    METHODS(OnAccept, OnRefuse)
};
