#pragma once
#include <vector>

#include "foundation/resources/UIResc.h"

// What opens over the whole game has one line, in its own file:
//
//     POPUP(FriendBoxUI, 74, Popup::Page, 920, UIResc(3000))
//
// It is then called UI::FriendBoxUI. The line says when the back key asks it, the lowest number first; what it is to
// the player; its depth; and its template. A file that names the popup of another one declares it:
//
//     OTHER_POPUPS(FriendBoxUI, ShopBoxUI)
class Popup {
public:
    enum Kind {
        Page,      // he looks at something, and may be told of something else
        Question,  // he is asked, and nothing goes on without his answer
        Show       // something is shown to him that nothing should interrupt
    };

    Popup(int slot, Kind kind, int depth, UIResc resc = UIResc(0), bool isStatic = false);
    Popup(const Popup&) = delete;

    static const std::vector<const Popup*>& All();  // in the order of the back key

    const int slot;
    const Kind kind;
    const int depth;
    const UIResc resc;    // some are opened with another one each time
    const bool isStatic;  // stays when the scene changes
};

#define POPUP(name, ...)           \
    namespace UI {                 \
    extern const Popup name;       \
    const Popup name(__VA_ARGS__); \
    }
#define OTHER_POPUPS(...)           \
    namespace UI {                  \
    extern const Popup __VA_ARGS__; \
    }
