#include "net/Request.h"

#include "net/NetScreens.h"

void Net::ShowWaiting(bool shown) { NetScreens::waiting(shown); }
