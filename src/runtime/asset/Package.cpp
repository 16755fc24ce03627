#include "runtime/asset/Package.h"

#include <algorithm>
#include <bit>
#include <cstring>

#define XXH_INLINE_ALL
#include <xxhash.h>

#include "runtime/base/Error.h"

static_assert(std::endian::native == std::endian::little, "packages are little-endian and read in place");

struct Package::Head {
    static constexpr std::string_view magicText = "RXPACK";
    static constexpr uint16_t currentVersion = 1;

    char magic[6];
    uint16_t version;
    uint64_t hash;  // of all that follows up to the contents
    uint64_t fileSize;
    uint32_t count, pathBytes;
};

struct Package::Entry {
    uint64_t offset, size, hash;
    uint32_t pathAt, pathSize;
};

namespace {
constexpr size_t contentAlignment = 16;

uint64_t Checksum(std::string_view bytes) { return XXH3_64bits(bytes.data(), bytes.size()); }
bool Holds(size_t whole, uint64_t at, uint64_t size) { return at <= whole && size <= whole - at; }
size_t Aligned(size_t at) { return (at + contentAlignment - 1) / contentAlignment * contentAlignment; }

template <class T>
std::string_view BytesOf(const T* values, size_t count = 1) {
    return {reinterpret_cast<const char*>(values), sizeof(T) * count};
}
}  // namespace

Package::Package(const std::string& file) : file_(file), map_(file) {
    CheckHead();
    auto& head = *reinterpret_cast<const Head*>(map_.bytes().data());
    entries_ = {reinterpret_cast<const Entry*>(&head + 1), head.count};
    paths_ = {reinterpret_cast<const char*>(entries_.data() + head.count), head.pathBytes};
    CheckEntries();
    sound_.resize(head.count);
}

void Package::CheckHead() const {
    auto bytes = map_.bytes();
    if (!bytes.starts_with(Head::magicText)) throw Error(file_ + " is no content package");
    if (bytes.size() < sizeof(Head)) Damaged("it is cut short");
    Head head;
    std::memcpy(&head, bytes.data(), sizeof head);
    if (head.version != Head::currentVersion)
        throw Error(file_ + " has the package format " + std::to_string(head.version) + ", this game reads " +
                    std::to_string(Head::currentVersion));
    if (head.fileSize != bytes.size())
        Damaged("it has " + std::to_string(bytes.size()) + " of " + std::to_string(head.fileSize) + " bytes");
    size_t index = sizeof(Entry) * size_t(head.count) + head.pathBytes;
    if (!Holds(bytes.size(), sizeof head, index)) Damaged("its index is longer than the file");
    size_t hashedFrom = offsetof(Head, fileSize);
    if (head.hash != Checksum(bytes.substr(hashedFrom, sizeof head - hashedFrom + index))) Damaged("its index is wrong");
}

// The hash tells accidents; these tell a file that was made to harm.
void Package::CheckEntries() const {
    std::string_view last;
    for (auto& entry : entries_) {
        if (!Holds(paths_.size(), entry.pathAt, entry.pathSize) ||
            !Holds(map_.bytes().size(), entry.offset, entry.size))
            Damaged("its index points outside of it");
        if (PathOf(entry) <= last) Damaged("its paths are out of order");
        last = PathOf(entry);
    }
}

void Package::Damaged(const std::string& how) const { throw Error(file_ + " is damaged: " + how); }

std::string_view Package::PathOf(const Entry& entry) const { return paths_.substr(entry.pathAt, entry.pathSize); }

std::optional<std::string_view> Package::Find(std::string_view path) const {
    auto entry = std::ranges::lower_bound(entries_, path, {}, [&](auto& e) { return PathOf(e); });
    if (entry == entries_.end() || PathOf(*entry) != path) return {};
    auto data = map_.bytes().substr(entry->offset, entry->size);
    size_t index = size_t(entry - entries_.begin());
    if (!sound_[index]) {
        if (Checksum(data) != entry->hash) Damaged("the contents of " + std::string(path) + " are wrong");
        sound_[index] = true;
    }
    return data;
}

std::vector<std::string_view> Package::paths() const {
    std::vector<std::string_view> all;
    for (auto& entry : entries_) all.push_back(PathOf(entry));
    return all;
}

std::string Package::Build(std::vector<Item> items) {
    std::ranges::sort(items, {}, &Item::path);
    std::vector<Entry> entries;
    std::string paths;
    for (auto& item : items) {
        if (item.path.empty()) throw Error("a file in a package needs a path");
        if (!entries.empty() && items[entries.size() - 1].path == item.path)
            throw Error(item.path + " would be in the package twice");
        entries.push_back({0, item.data.size(), Checksum(item.data), uint32_t(paths.size()), uint32_t(item.path.size())});
        paths += item.path;
    }
    size_t end = sizeof(Head) + sizeof(Entry) * entries.size() + paths.size();
    for (auto& entry : entries) {
        entry.offset = Aligned(end);
        end = entry.offset + entry.size;
    }

    Head head{{}, Head::currentVersion, 0, end, uint32_t(entries.size()), uint32_t(paths.size())};
    std::memcpy(head.magic, Head::magicText.data(), sizeof head.magic);
    std::string index;
    index += BytesOf(&head).substr(offsetof(Head, fileSize));
    index += BytesOf(entries.data(), entries.size());
    index += paths;
    head.hash = Checksum(index);

    std::string whole;
    whole.reserve(end);
    whole += BytesOf(&head).substr(0, offsetof(Head, fileSize));
    whole += index;
    for (size_t i = 0; i < items.size(); ++i) {
        whole.resize(entries[i].offset);
        whole += items[i].data;
    }
    return whole;
}
