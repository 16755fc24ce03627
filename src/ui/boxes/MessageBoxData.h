#pragma once
#include <functional>
#include <optional>
#include <string>

#include "cards/items/ItemUnit.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"

class PlayerBase;

// The buttons of a box. The back key answers Ok to a box that has nothing else, and Cancel to all others.
ENUM(MsgType, Ok, Cancel, OkCancel, OkAction)

// What the player answered.
ENUM(MsgID, None, Ok, Cancel, Action)

// What a message box shows, and whom it answers. Texts left empty are the usual ones.
struct MessageBoxData {
    MsgType msgType = MsgType::Ok;
    std::string msg;
    Action<MsgID> onMessage;
    std::string title, ok, cancel, action;
    ItemUnits itemUnits;        // what the message is about: prices, rewards
    Shared<PlayerBase> player;  // or whom
    std::string playerTitle, playerDesc;
    float delayTime = 0;  // seconds until it is seen
    bool hasCloseButton = true;
    // Asked for the message twice a second, until it gives none.
    std::function<std::optional<std::string>()> onRemainString;

    // A question before something is done: it is done when the player agrees.
    static MessageBoxData Ask(std::string question, Action<> then, std::string title = {});

    // Below 0 an amount isn't shown. Money that stands alone has its cash first, as it always has in a timer box.
    void AddMoney(int64_t gold, int64_t cash, int64_t mileage);
    void PutCashFirst();

    size_t moneyCount = 0;  // of the last items
};
