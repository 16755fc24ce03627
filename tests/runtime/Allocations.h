#pragma once
#include <gtest/gtest.h>

// Of the address sanitizer, which brings no header for it.
extern "C" [[gnu::weak]] int __sanitizer_install_malloc_and_free_hooks(void (*malloced)(const volatile void*, size_t),
                                                                       void (*freed)(const volatile void*));

// How often that work asks for memory, in this thread.
inline int AllocationsOf(void (*work)()) {
    static thread_local int count = 0;
    static const bool counts = __sanitizer_install_malloc_and_free_hooks &&
                               __sanitizer_install_malloc_and_free_hooks([](const volatile void*, size_t) { ++count; },
                                                                         [](const volatile void*) {});
    EXPECT_TRUE(counts) << "only a build with the sanitizers can count";
    int before = count;
    work();
    return count - before;
}
