/*
 * Drives TSceneManager with scenes that carry just two flags and checks the way back and what
 * observers hear. A back scene is remembered for Return, a root scene empties that memory, and a
 * scene with neither flag leaves no trace in it. Observers hang on a shared subject, so the
 * fixture clears them after each test.
 */
#include "ui/app/TSceneManager.h"

#include <gtest/gtest.h>

namespace {
enum class Page { None, Root, A, B, C };

struct TSceneManagerTest : testing::Test {
    struct Scene : TSceneManager<Page>::IScene {
        bool isRoot, isBack;
        Scene(bool isRoot, bool isBack) : isRoot(isRoot), isBack(isBack) {}
        bool isRootScene() const override { return isRoot; }
        bool isBackScene() const override { return isBack; }
    };
    TSceneManager<Page> scenes;

    TSceneManagerTest() {
        scenes.Add(Page::Root, std::make_shared<Scene>(true, false));
        scenes.Add(Page::A, std::make_shared<Scene>(false, true));
        scenes.Add(Page::B, std::make_shared<Scene>(false, true));
        scenes.Add(Page::C, std::make_shared<Scene>(false, false));
    }
    ~TSceneManagerTest() override { SceneChangeSubject::Inst().ClearObservers(); }
    void Go(std::initializer_list<Page> way) {
        // Each step must succeed, so a way may not name the same page twice in a row.
        for (Page page : way) EXPECT_TRUE(scenes.Change(page));
    }
};
}  // namespace

TEST_F(TSceneManagerTest, TheWayBackLeadsThroughBackScenes) {
    Go({Page::Root, Page::A, Page::B, Page::C});
    // Only A and B are remembered: Root empties the stack and C is no back scene.
    EXPECT_EQ(scenes.stackCount(), 2);
    EXPECT_TRUE(scenes.Return());
    EXPECT_EQ(scenes.currentScene(), Page::B);
    EXPECT_TRUE(scenes.Return());
    EXPECT_EQ(scenes.currentScene(), Page::A);
    // With nothing left to go back to, Return fails and the current scene stays.
    EXPECT_FALSE(scenes.Return());
    EXPECT_EQ(scenes.currentScene(), Page::A);
}

TEST_F(TSceneManagerTest, NoSceneIsTwiceOnTheWayBack) {
    // The second visit moves A behind B instead of adding it again, so the way back is A, then B,
    // then nothing.
    Go({Page::A, Page::B, Page::A, Page::C});
    EXPECT_TRUE(scenes.Return());
    EXPECT_EQ(scenes.currentScene(), Page::A);
    EXPECT_TRUE(scenes.Return());
    EXPECT_EQ(scenes.currentScene(), Page::B);
    EXPECT_FALSE(scenes.Return());
    Go({Page::A, Page::C, Page::Root});
    EXPECT_EQ(scenes.stackCount(), 0) << "a root scene forgets it";
}

TEST_F(TSceneManagerTest, TellsObserversOfEachRealChange) {
    std::vector<int> heard;
    auto& subject = SceneChangeSubject::Inst();
    subject.AddObserver([&] { heard.push_back(subject.subSceneType()); });
    Go({Page::A});
    // Neither a change to the current page nor one to an unregistered page counts, and observers
    // hear of neither.
    EXPECT_FALSE(scenes.Change(Page::A));
    EXPECT_FALSE(scenes.Change(Page::None)) << "there is no such scene";
    EXPECT_EQ(heard, std::vector{int(Page::A)});
}

TEST_F(TSceneManagerTest, TheLastThatObserversHearIsWhereItHasLed) {
    struct Gate : Scene {
        TSceneManager<Page>& scenes;
        explicit Gate(TSceneManager<Page>& scenes) : Scene(false, false), scenes(scenes) {}
        // Changes the scene again while the manager is still inside the change to C.
        void Enter() override { scenes.Change(Page::A); }
    };
    scenes.Remove(Page::C);
    scenes.Add(Page::C, std::make_shared<Gate>(scenes));
    int heard = 0;
    auto& subject = SceneChangeSubject::Inst();
    subject.AddObserver([&] { heard = subject.subSceneType(); });
    scenes.Change(Page::C);
    EXPECT_EQ(scenes.currentScene(), Page::A);
    // If C were announced after its Enter had run, observers would end on C while the manager
    // stands on A.
    EXPECT_EQ(heard, int(Page::A));
}
