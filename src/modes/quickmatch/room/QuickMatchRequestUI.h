#pragma once
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Text;
class UnitTweener;

// Asks the last opponent for another match, or the player whether he gives him one.
class QuickMatchRequestUI : public UIBase {
public:
    NESTED_ENUM(UIState, None, Request, Answer)  // offered to the player, sent, and asked by the other one
    NESTED_ENUM(AnswerID, None, Ok, Cancel, Unresponsiveness)
    using OnAction = Action<AnswerID>;

    static Ref<QuickMatchRequestUI> OpenToRequest(OnAction onAction);
    static Ref<QuickMatchRequestUI> OpenToAnswer(const std::string& name, OnAction onAction);
    static UIState GetState();
    static void Close();

    void Init() override;
    void OnBackKey() override {}  // the back key is no answer here

    Action<> onRequestRematch;  // it was sent

protected:
    void OnShown() override;
    void OnFrame() override;

private:
    static Ref<QuickMatchRequestUI> Active(UIState state, OnAction onAction);
    void Show(const std::string& name, int message, int subMessage, int ok, int cancel);
    void StartTimer();
    void AllowCancel();
    void OnClickOK();
    void OnClickCancel() { onClickAction(AnswerID::Cancel); }

    Ref<UnitTweener> frameUI;
    Ref<Image> sprite_Emblem;
    Ref<Text> text_Message, text_SubMessage, text_RemainSec;
    Ref<SceneObject> go_Timer;
    Ref<Button> button_OK, button_Cancel;
    OnAction onClickAction;
    UIState state = UIState::None;
    float remainTime = 0;
    bool isUpdate = false;  // it has slid in

    FIELDS(UIBase, frameUI, sprite_Emblem, text_Message, text_SubMessage, text_RemainSec, go_Timer, button_OK,
           button_Cancel)
    METHODS(OnClickOK, OnClickCancel)
};
