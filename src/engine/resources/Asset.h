#pragma once
#include "engine/describe/Class.h"

#include <memory>
#include <string>
#include <vector>

namespace Engine {

// Something that is loaded from content or made at run time and shared by its users: a mesh, a material, a picture,
// a table of data. Held with std::shared_ptr; it goes when its last user does.
class Asset : public Object, public std::enable_shared_from_this<Asset> {
public:
    static void Describe(Describer<Asset>&) {}

    Asset();
    ~Asset() override;

    // The bytes that it takes now, with its copies on the graphics card and in the loudspeaker. Small things may say 0.
    virtual size_t MemoryUse() const { return 0; }

    // The last part of its path, or what its maker called it.
    const std::string& Name() const { return name; }
    void SetName(std::string newName) { name = std::move(newName); }

    // Where it was loaded from, relative to the content and without extension; empty when made at run time.
    const std::string& Path() const { return path; }

    // Keeps it loaded to the end of the run: it has changed, or others point to it without holding it.
    void StayLoaded() { staysLoaded = true; }

    std::string DescribeForLog() const override { return path.empty() ? name : path; }

private:
    friend class Resources;
    std::string name, path;
    bool staysLoaded = false;
};

// A table that designers edit: subclasses describe their fields, a YAML file under content/ gives the values.
//
//     class: LevelsData
//     firstLevels: [1, 2, 5]                # lists, and lists of records
//     rewards:
//       - {item: Key, count: 1}
//     colours: {Easy: "#80FF00", Hard: red} # a dictionary
//     ease: {ease: OutQuad}                 # json/ValueReader.h tells how each kind of value is written
//     cannon: {template: Prefabs/Cannons/Star}
//
// Other assets that people write by hand, such as materials, work the same way.
class DataAsset : public Asset {
public:
    DataAsset() { StayLoaded(); }
    static void Describe(Describer<DataAsset>& type) { type.Base<Asset>(); }
};

}  // namespace Engine
