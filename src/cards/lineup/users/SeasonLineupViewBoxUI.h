#pragma once
#include "cards/lineup/users/LineupViewBoxUI.h"

// The player's club in its season, with all that its head coach does.
class SeasonLineupViewBoxUI : public LineupViewBoxUI {
public:
    using SetInfo = LineupUI::SeasonViewSetInfo;

    static Shared<SetInfo> GetSetInfo();  // that of the box, or a new one: to be filled and opened
    static Ref<SeasonLineupViewBoxUI> Open(const Shared<SetInfo>& info);
    static void Close();

private:
    static constexpr int boxTemplate = 10026;

    static Ref<SeasonLineupViewBoxUI> Instance();
    void Apply(const Shared<SetInfo>& info);

    Shared<SetInfo> setInfo;

    FIELDS(LineupViewBoxUI)
};
