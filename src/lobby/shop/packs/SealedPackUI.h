#pragma once
#include "ui/UIBase.h"

class Image;

// A pack before it is torn open: it looks like the one on the shelf.
class SealedPackUI : public UIBase {
public:
    static std::string LookOf(int itemTID);  // what its pictures and its film are called; none for a gift

    void Apply(int itemTID);

private:
    Ref<Image> body, strip;

    FIELDS(UIBase, body, strip)
};
