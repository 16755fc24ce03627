/*
 * Looks for texts and pictures that lie before a button and take the touches meant for it. The
 * first test settles on small examples what counts as a cover, and the second goes through all
 * templates on disk with the same question. WhatCovers gives the object in the way, or nothing.
 */
#include "runtime/driver/CoveredButtons.h"

#include <filesystem>

#include "foundation/AppString.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "tests/runtime/ui/Shown.h"

struct CoveredButtons : ShownTest {
    // As its game would show it, but with all that it ever shows at once.
    static SceneObject& ShowAll(const Template& read) {
        SceneObject& canvas = Stage::Create("canvas");
        canvas.GetOrAdd<LayoutRect>();
        canvas.Add<Canvas>();
        SceneObject& screen = Stage::Clone(read.root(), &canvas);
        // Empty texts get sample words, so that a text filled only by the game is looked at with
        // words in it.
        for (auto& text : screen.GetAllBelow<Text>())
            if (text->GetText().empty()) text->SetText("Kim 12");
        return screen;
    }
};

TEST_F(CoveredButtons, AreThoseWithATextBeforeThemButNotBehindAWindow) {
    auto covers = [&](const char* before) {
        auto& canvas =
            Show(Format("<Canvas><Button size=\"200 60\"><Graphic anchor=\"stretch\"/></Button>{0}</Canvas>", before)
                     .c_str());
        return bool(WhatCovers(*canvas.GetBelow<Selectable>()));
    };
    constexpr auto text = "<Text text=\"Play ball\" size=\"100 30\"/>";
    EXPECT_TRUE(covers(text));
    EXPECT_FALSE(covers("<Text text=\"Play ball\" size=\"100 30\" receivesTouches=\"false\"/>"));
    // The same text inside a panel doesn't count, because the panel is a window over the button.
    EXPECT_FALSE(covers(Format("<Panel size=\"150 50\">{0}</Panel>", text).c_str()));
}

// Pages that lie over each other are never shown together, so only what stands beside a button counts here. A `roam`
// looks at whole screens.
TEST_F(CoveredButtons, NoTextOrPictureInATemplateTakesAButtonsTouches) {
    AppString::Initialize();
    // A relative path, so the test must run from the folder that holds content.
    const std::filesystem::path folder = "content/templates";
    int buttons = 0;
    for (auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
        if (entry.path().extension() != ".xml") continue;
        const auto path = std::filesystem::relative(entry.path(), folder).replace_extension().string();
        auto read = Template::FromText(path, *Files::Read(entry.path().string()));
        ASSERT_TRUE(read) << path;
        SceneObject& screen = ShowAll(*read);
        for (auto& button : screen.GetAllBelow<Selectable>()) {
            // Hidden or disabled buttons lose no touches. A button that is the whole screen has
            // its own content before it and is left out.
            if (!button->isShown() || !button->Interactable() || &button->object() == &screen) continue;
            ++buttons;
            // The search stays within the button's parent, which keeps other pages out of it.
            if (auto cover = WhatCovers(*button, button->object().parent()))
                ADD_FAILURE() << path << ".xml: " << cover->Path() << " takes the touches of "
                              << button->object().Path();
        }
        // The parent is the canvas from ShowAll, so it goes together with the screen.
        DestroyObject(screen.parent());
        Stage::Frame(0);
    }
    // With no templates found, the loop would pass without checking anything.
    EXPECT_GT(buttons, 500);
}
