#pragma once
#include "runtime/object/Action.h"
#include "ui/UIBase.h"

class InputField;
class Text;

// A price that is written, and the one that holds until then.
class AuctionRegistInputUI : public UIBase {
public:
    void Apply(int64_t price, bool isMoney);  // money has its thousands parted

    Action<int64_t> onSelectPrice;

private:
    std::string Shown(int64_t price) const;
    void OnChangePrice(const std::string& text);
    void OnEndEditPrice(const std::string& text);

    Ref<InputField> inputPrice;
    Ref<Text> currentPrice;
    bool isMoneyText = true;

    FIELDS(UIBase, inputPrice, currentPrice)
    METHODS(OnChangePrice, OnEndEditPrice)
};
