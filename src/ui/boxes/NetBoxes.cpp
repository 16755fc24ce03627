// What the player sees of the connection.
#include "foundation/AppString.h"
#include "net/NetScreens.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageBoxUI.h"

static bool FillNetScreens() {
    NetScreens::waiting = [](bool shown) { WaitingUI::Active(shown); };
    NetScreens::stopWaiting = WaitingUI::Break;
    NetScreens::refused = [](auto& text) {
        constexpr int title = 900085;
        MessageBoxUI::Open({.msg = text, .title = AppString::GetString(title)});
    };
    return true;
}
static const bool areNetScreensFilled = FillNetScreens();
