#pragma once
#include <openssl/sha.h>

#include <nlohmann/json.hpp>

#include "runtime/asset/Package.h"
#include "runtime/base/Files.h"
#include "runtime/base/Format.h"
#include "runtime/base/Hex.h"

// Packs the items into a folder for a download host, and lists them there in place of their old version.
inline nlohmann::json Publish(const std::string& folder, const std::string& name, int phase,
                              std::vector<Package::Item> items) {
    std::string bytes = Package::Build(std::move(items));
    unsigned char hash[SHA256_DIGEST_LENGTH];
    SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), hash);
    nlohmann::json entry = {
        {"name", name}, {"bytes", bytes.size()}, {"fileHash", ToHex(std::span(hash).first(16))}, {"phase", phase}};

    auto list = nlohmann::json::array({entry});
    for (auto& other : nlohmann::json::parse(Files::Read(folder + "/packages.json").value_or("[]")))
        if (other["name"] != name) list.push_back(other);
    Files::MakeFolder(folder);
    Files::Write(folder + "/" + name + ".pack", bytes);
    Files::Write(folder + "/packages.json", list.dump());
    return entry;
}
