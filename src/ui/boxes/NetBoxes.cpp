// What the player sees of the connection.
#include "foundation/AppString.h"
#include "net/NetScreens.h"
#include "texts/AppStringTBL.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageBoxUI.h"

static bool FillNetScreens() {
    NetScreens::waiting = [](bool shown) { WaitingUI::Active(shown); };
    NetScreens::stopWaiting = WaitingUI::Break;
    NetScreens::refused = [](auto& text) {
        MessageBoxUI::Open({.msg = text, .title = AppString::GetString(Texts::sorry)});
    };
    return true;
}
static const bool areNetScreensFilled = FillNetScreens();
