#pragma once
#include "foundation/timers/ExpireTimer.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class Text;

// Covers an official championship's room while an opponent for a tryout game is looked for. Nobody waits for ever.
class ChampionshipMatchMakingUI : public UIBase {
public:
    static void Open(const std::string& roomName, int seconds, Action<> onCancel);
    static void Close();  // somebody was found

    void OnBackKey() override { OnClickCancel(); }

protected:
    void OnFrame() override;

private:
    void OnClickCancel();
    void Cancel();

    Ref<Text> label_RoomName, label_Time;
    ExpireTimer timer;
    int shownSeconds = -1;
    Action<> onCancel;

    FIELDS(UIBase, label_RoomName, label_Time)
    METHODS(OnClickCancel)
};
