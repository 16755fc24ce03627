/*
 * Checks the shared subject that remembers the main and sub scene type and tells its observers
 * about changes, also when the observers change the list during the telling.
 */
#include "foundation/base/SceneChangeSubject.h"

#include <gtest/gtest.h>

TEST(SceneChangeSubject, KeepsWhatIsNegative) {
    auto& subject = SceneChangeSubject::Inst();
    int calls = 0;
    subject.AddObserver([&] { ++calls; });
    subject.NotifyToObservers(3, 2);
    // A negative type keeps the old value: main stays 3 while sub becomes 4. Two negatives change
    // nothing, yet the observers are told.
    subject.NotifyToObservers(-1, 4);
    subject.NotifyToObservers(-1, -1);
    EXPECT_EQ(subject.mainSceneType(), 3);
    EXPECT_EQ(subject.subSceneType(), 4);
    EXPECT_EQ(calls, 3);
}

TEST(SceneChangeSubject, ObserversComeAndGoWhileTheyAreTold) {
    auto& subject = SceneChangeSubject::Inst();
    std::string told;
    std::shared_ptr<Observer> b;
    auto a = subject.AddObserver([&] {
        told += 'A';
        // In the first pass A removes B before its turn and, with two left, adds D, which is told
        // from the next pass on. Then three are left, so no second D is added.
        subject.RemoveObserver(b);
        if (subject.observerCount() < 3) subject.AddObserver([&] { told += 'D'; });
    });
    b = subject.AddObserver([&] { told += 'B'; });
    subject.AddObserver([&] { told += 'C'; });
    subject.NotifyToObservers();
    EXPECT_EQ(told, "AC");
    subject.NotifyToObservers();
    EXPECT_EQ(told, "ACACD");
}
