#pragma once
#include "foundation/base/ObserverSubject.h"

// Tells that a lineup of the player has changed, or one of its cards. The managers of team decks listen.
class LineupChangeSubject : public ObserverSubject<LineupChangeSubject> {};
