#pragma once
#include "lobby/events/BusinessEventTagUI.h"
#include "ui/RefreshEach.h"

// The tags of all events. The service's word about them calls Refresh.
class BusinessEventTagUIManager : public RefreshEach<BusinessEventTagUI> {};
