#pragma once
#include "platform/local/PlatformRowUI.h"

class Button;
class Image;
class InputField;
class PopupFrameUI;
class Text;
class Toggle;
class UnitScrollRectUI;

// A small window of the platform: it tells something, or asks for an answer. Its templates show those parts they need.
class PlatformWindowUI : public UIBase {
public:
    struct Choice {
        std::string name;
        Action<> onChosen;
    };
    struct Content {
        std::string title, text;
        std::string picture;
        std::vector<Choice> choices;
        std::vector<PlatformRow> rows;
        Action<PlatformWindowUI&> onAccept;  // the window closes unless it is told to stay
        Action<> onRefuse;
    };
    // In place of the one before.
    static Ref<PlatformWindowUI> Open(const std::string& kind, Content content);
    static void Close();

    std::string Entry() const;  // what the player wrote, without spaces around it
    void SetText(const std::string& text);
    void StayOpen() { staysOpen = true; }
    void SetError(const std::string& sentence);  // and stays open
    bool wantsPush() const;
    bool wantsNightPush() const;

    void Init() override;
    bool Shuts() override;

private:
    void Apply();
    void OnChoose(size_t index);
    void OnPush(bool isOn);
    void OnAccept();
    void OnRefuse();

    Content content;
    bool staysOpen = false;
    Ref<PopupFrameUI> frameUI;
    Ref<Text> text_Body;
    Ref<Image> image_Picture;
    Ref<UnitScrollRectUI> unit_Choices, unit_Rows;
    Ref<Button> button_Accept, button_Refuse;
    Ref<InputField> input_Entry;
    Ref<Toggle> toggle_Push, toggle_NightPush;

    FIELDS(UIBase, frameUI, text_Body, image_Picture, unit_Choices, unit_Rows, button_Accept, button_Refuse,
           input_Entry, toggle_Push, toggle_NightPush)
    METHODS(OnPush, OnAccept, OnRefuse)
};
