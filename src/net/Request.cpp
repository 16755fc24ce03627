#include "net/Request.h"

#include "ui/WaitingUI.h"

void Net::ShowWaiting(bool shown) { WaitingUI::Active(shown); }
