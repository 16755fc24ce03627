#pragma once
#include "ui/UIBase.h"

class FlowText;
class Text;

// The strip for a word of the operators: it stays for a while, and one that is too long runs through.
class NoticeUI : public UIBase {
public:
    static void Open(const std::string& notice);  // in place of the last one
    static void Active(bool isOn);                // the lobby switches it on

    void Init() override;

protected:
    void OnFrame() override;

private:
    static Ref<NoticeUI> instance();
    void Show(const std::string& notice);
    void Action();
    void OnFlowEnd() { Action(); }  // a long one runs again while it has time
    void SetPosition();
    void DelayedComplete();

    Ref<SceneObject> uiGroup;
    Ref<FlowText> unit_FlowText;
    Ref<Text> text_Desc;
    std::string noticeMessage;
    bool isPlaying = false;
    bool bFlow = false;  // wider than the strip
    float holdingSec = 0;

    FIELDS(UIBase, uiGroup, unit_FlowText, text_Desc)
};
