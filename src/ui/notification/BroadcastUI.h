#pragma once
#include "ui/UIBase.h"

class FlowText;
class Text;
struct BroadCastBase;

// The ticker that tells what players everywhere got, one after another.
class BroadcastUI : public UIBase {
public:
    static void Active(bool bActive);

    void Init() override;

protected:
    void OnFrame() override;
    void OnHidden() override;

private:
    static Ref<BroadcastUI> instance();
    static std::string GetBroadCaseMessage(const BroadCastBase& broadcast);
    void Action(const BroadCastBase& broadcast);
    void OnFlowComplete();
    void End();

    Ref<SceneObject> go_uiGroup;
    Ref<FlowText> unit_FlowText;
    Ref<Text> text_Desc;
    float delayTime = 2;  // seconds until it goes, once the text is through
    bool isPlaying = false;

    FIELDS(UIBase, go_uiGroup, unit_FlowText, text_Desc, delayTime)
};
