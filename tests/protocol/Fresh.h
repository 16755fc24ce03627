#pragma once
#include "net/Packet.h"
#include "runtime/driver/Driver.h"
#include "runtime/object/Signal.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/ShowsText.h"
#include "tests/protocol/Player.h"
#include "ui/MainUI.h"

// A screen that is open while something happens must show what it shows when it is opened afterwards. A topic has a
// table of cases; the service is real.
template <class Base = WithPlayer>
struct Fresh : Base {
    struct Case {
        const char* what;
        const char* screen;  // its node
        std::function<void()> open, close, happens;
    };

    void Check(const Case& each) {
        SCOPED_TRACE(each.what);
        each.open(), Settle();
        const std::string before = Seen(each.screen);
        each.happens(), Settle();
        const std::string followed = Seen(each.screen);
        EXPECT_NE(followed, before) << "nothing of it is seen, so the case proves nothing";
        each.close(), Settle();
        each.open(), Settle();
        EXPECT_EQ(followed, Seen(each.screen));
        each.close(), Settle();
    }

protected:
    static std::string Seen(const char* screen) {
        auto node = Driver::FindVisible(screen);
        return node ? Seen(*node) : "it isn't there";
    }

private:
    // All answers are there and drawn. A screen that changes what it follows while it draws would never come to rest.
    void Settle() {
        ASSERT_TRUE(this->Until([] { return !Packet::isAnyLocked(SERVER_TYPE::GSERVER); }));
        this->Frames(30);
        EXPECT_EQ(Signal::TellAll(), 0) << "something is drawn in every frame";
    }
    // What a player reads there, which pictures there are, and what he can't press.
    static std::string Seen(const SceneObject& node) {
        if (!node.isShown()) return {};
        std::string seen = node.name;
        if (auto text = node.Get<ShowsText>()) seen += " \"" + text->ShownText() + "\"";
        if (auto image = node.Get<Image>(); image && image->GetSprite()) seen += " " + image->GetSprite()->name;
        if (auto control = node.Get<Selectable>(); control && !control->isInteractable()) seen += " off";
        seen += "\n";
        for (auto& child : node.children()) seen += Seen(*child);
        return seen;
    }
};
