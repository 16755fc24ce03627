#pragma once
#include "cards/lineup/users/LineupViewBoxUI.h"

// Anybody's club, with its decks and how it stands on the ladders.
class MyClubLineupViewBoxUI : public LineupViewBoxUI {
public:
    using SetInfo = LineupUI::VersusViewSetInfo;

    static Shared<SetInfo> GetSetInfo();  // that of the box, or a new one: to be filled and opened
    static Ref<MyClubLineupViewBoxUI> Open(const Shared<SetInfo>& info);
    static void Close();

private:
    static constexpr int boxTemplate = 10054;

    static Ref<MyClubLineupViewBoxUI> Instance();
    void Apply(const Shared<SetInfo>& info);

    Shared<SetInfo> setInfo;

    FIELDS(LineupViewBoxUI)
};
