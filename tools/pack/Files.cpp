/*
 * Reads, writes, hashes and lists files, and spreads work over threads. Sources walks its roots
 * once, when it is made: files() and Dependencies() answer from what it found then and don't
 * search the disk again. A file that can't be opened or a root that is no folder throws an Error,
 * while two files with the same relative path are noted as a mistake and the walk goes on.
 */
#include "tools/pack/Files.h"

#include <unistd.h>

#include <atomic>
#include <fstream>
#include <sstream>
#include <thread>

#define XXH_INLINE_ALL
#include <xxhash.h>

#include "runtime/base/Error.h"

namespace fs = std::filesystem;

std::string ReadFile(const fs::path& file) {
    std::ifstream in(file, std::ios::binary);
    std::string bytes(std::istreambuf_iterator<char>(in), {});
    if (!in) throw Error(file.string() + " can't be read");
    return bytes;
}

void WriteFile(const fs::path& file, std::string_view bytes) {
    static std::atomic<int> count = 0;
    fs::create_directories(file.parent_path());
    // The process number and a counter make the temporary name, so that two writers of one file
    // don't share it. It lies in the same folder because a rename replaces a file in one step only
    // within one file system.
    auto fresh = file;
    fresh += "." + std::to_string(getpid()) + "-" + std::to_string(count++);
    {
        std::ofstream out(fresh, std::ios::binary);
        out.write(bytes.data(), std::streamsize(bytes.size()));
        // Closing writes out what is still buffered, so a failure there shows in the check below.
        out.close();
        if (!out) throw Error(file.string() + " can't be written");
    }
    fs::rename(fresh, file);
}

std::string Hex(std::string_view bytes) {
    std::string text;
    for (unsigned char byte : bytes) {
        text += "0123456789abcdef"[byte >> 4];
        text += "0123456789abcdef"[byte & 15];
    }
    return text;
}

std::string HashOf(std::string_view bytes) {
    auto hash = XXH3_128bits(bytes.data(), bytes.size());
    return Hex({reinterpret_cast<const char*>(&hash), sizeof hash});
}

void InParallel(size_t count, const std::function<void(size_t)>& work) {
    std::atomic<size_t> next = 0;
    std::exception_ptr failure;
    std::mutex mutex;
    auto run = [&] {
        for (size_t i = next++; i < count; i = next++) {
            try {
                work(i);
            } catch (...) {
                std::lock_guard lock(mutex);
                failure = std::current_exception();
                // Moves the counter past the end: the other threads finish the call they are in
                // and start no more.
                next = count;
            }
        }
    };
    {
        // The other half of the machine compiles.
        size_t threads = std::min<size_t>(count, std::max(1u, std::thread::hardware_concurrency() / 2));
        // The threads are joined when this block ends, so `failure` is read only after all of them
        // are done.
        std::vector<std::jthread> crew;
        for (size_t i = 0; i < threads; ++i) crew.emplace_back(run);
    }
    if (failure) std::rethrow_exception(failure);
}

Sources::Sources(const std::vector<std::string>& roots, Mistakes& mistakes) {
    for (auto& root : roots) {
        if (!fs::is_directory(root)) throw Error(root + " is no folder");
        folders_.push_back(root);
        for (auto entry = fs::recursive_directory_iterator(root); entry != fs::recursive_directory_iterator();
             ++entry) {
            auto path = entry->path();
            bool skipped = path.filename().native().starts_with(".") || path.filename() == "__pycache__" ||
                           path.filename() == "CMakeLists.txt";
            if (entry->is_directory()) {
                if (skipped)
                    entry.disable_recursion_pending();
                else
                    folders_.push_back(path);
            } else if (!skipped) {
                // When two roots have the same path, the file of the earlier root stays in the
                // map.
                auto [known, isNew] = files_.emplace(path.lexically_relative(root), path);
                if (!isNew) mistakes.Add(path, "stands in " + known->second + " too. Remove or rename one of them.");
            }
        }
    }
}

std::string Sources::Dependencies(const std::string& target) const {
    auto escaped = [](const std::string& path) {
        std::string text;
        // A space or a dollar sign would otherwise end or change the path in a makefile rule.
        for (char c : path) text += c == ' ' ? "\\ " : c == '$' ? "$$" : std::string(1, c);
        return text;
    };
    std::string text = escaped(target) + ":";
    for (auto& folder : folders_) text += " \\\n " + escaped(fs::absolute(folder));
    for (auto& [path, file] : files_) text += " \\\n " + escaped(fs::absolute(file));
    return text + "\n";
}
