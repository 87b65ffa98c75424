#pragma once
#include "engine/describe/ForEach.h"
#include "engine/describe/TypeNames.h"
#include "engine/describe/ValueType.h"

#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

// Makes a class findable by its name, so that content files and settings can name it. Stands in the class's .cpp.
#define ENGINE_REGISTER(Type) \
    [[maybe_unused]] static const bool ENGINE_UNIQUE(registered) = ::Engine::Class::Register(&::Engine::ClassOf<Type>)
#define ENGINE_UNIQUE(name) ENGINE_JOIN(name, __COUNTER__)
#define ENGINE_JOIN(a, b) ENGINE_JOIN_NOW(a, b)
#define ENGINE_JOIN_NOW(a, b) a##b

// Describes fields under their own names to the `type` that is being described.
#define ENGINE_FIELDS(Owner, ...) type ENGINE_FOR_EACH(ENGINE_FIELD, Owner, __VA_ARGS__)
#define ENGINE_FIELD(Owner, name) .Field(#name, &Owner::name)

namespace Engine {

template <class T>
class Describer;

// One stored value of a class.
struct Field {
    std::string name;
    std::vector<std::string> formerNames;  // older files may still use them
    const ValueType* type = nullptr;
    ptrdiff_t offset = 0;  // from the start of the object; unused when there is a setter

    // A property: the value goes through functions instead of straight into memory.
    std::function<void(const void* object, void* value)> get;
    std::function<void(void* object, const void* value)> set;

    // The variable itself, or null for a property.
    void* In(void* object) const { return set ? nullptr : static_cast<char*>(object) + offset; }
    const void* In(const void* object) const { return In(const_cast<void*>(object)); }
};

// A method without parameters, which clip events may call by name.
struct Method {
    std::string name;
    std::function<void(void* object)> call;
};

// How a container makes an object: it finds an argument for each parameter, in order.
struct Constructor {
    struct Parameter {
        const Class& (*type)();  // what the parameter points to; asked late, as two classes may need each other
        bool isList;             // std::vector<T*>: all of them
    };
    std::vector<Parameter> parameters;
    // One entry a parameter: a pointer to the wanted class, or for a list a pointer to a std::vector<void*>.
    std::function<std::shared_ptr<void>(std::span<void* const> arguments)> create;
};

// What the engine knows about a class. A class states it once, in a static function:
//
//     void Cannon::Describe(Describer<Cannon>& type) {
//         type.Base<Component>().Base<ILoadable>();
//         ENGINE_FIELDS(Cannon, reloadSeconds, power, skin);
//         type.Field("icon", &Cannon::picture);  // which content calls otherwise
//         type.Method("ShotEnd", &Cannon::ShotEnd);
//     }
//     ENGINE_REGISTER(Cannon);
//
// The same description serves templates, data files, copies of live objects, JSON, the container and the developer
// overlay. A field that isn't described is never stored and never copied.
class Class {
public:
    const std::string& Name() const { return name; }          // "Cannon"
    const std::string& FullName() const { return fullName; }  // "Tambrel.Cannon"
    std::type_index Type() const { return type; }
    bool IsAbstract() const { return !create; }

    // This class, a class that it derives from, or an interface that it implements.
    bool Is(const Class& other) const;
    const std::vector<const Class*>& Bases() const { return bases; }

    // The part of the object that is of the other class; null when it has none.
    void* Cast(void* object, const Class& to) const;

    // Those of base classes come first.
    const std::vector<Field>& Fields() const { return fields; }
    const Field* FindField(std::string_view name, bool ignoreCase = false) const;  // also by a former name
    const std::vector<Method>& Methods() const { return methods; }
    const Method* FindMethod(std::string_view name) const;
    const std::vector<Constructor>& Constructors() const { return constructors; }

    // A new object from the constructor without parameters; an error when the class has none.
    std::shared_ptr<void> Create() const;
    // The same for whoever owns raw memory: objects of the engine.
    Object* CreateObject() const;

    // Runs the class's own hooks after its fields were read.
    void CallAfterLoading(void* object) const;

    // A small record attached to this class or to the nearest class that it derives from.
    template <class M>
    const M* FindMark() const;

    // The registered class that content calls so (see TypeNames), or with this stored name; null when there is none.
    // A name that two classes answer to is an error.
    static const Class* Find(std::string_view name);
    static std::vector<std::string> DoubledNames();
    // All registered classes that are, derive from or implement this one, in order of their full names.
    static std::vector<const Class*> AllThatAre(const Class& base);
    template <class T>
    static std::vector<const Class*> AllThatAre() {
        return AllThatAre(ClassOf<T>());
    }
    // The class of a live object, registered or not; null when nobody asked for its description before.
    static const Class* FindByType(std::type_index type);

    static bool Register(const Class& (*description)());

private:
    template <class T>
    friend class Describer;
    template <class T>
    friend const Class& ClassOf();

    explicit Class(std::type_index type) : type(type) {}
    // Lives as long as the process.
    static const Class& Make(const std::type_info& type, std::string (*fullName)(), std::shared_ptr<void> (*create)(),
                             Object* (*createObject)(), void (*describe)(Class& made));
    void AddBase(const Class& base, ptrdiff_t offset);
    void AddField(std::string_view name, const ValueType* type, ptrdiff_t offset);

    std::string name, fullName;
    std::type_index type;
    std::vector<const Class*> bases;
    std::vector<ptrdiff_t> baseOffsets;
    std::vector<Field> fields;
    std::vector<Method> methods;
    std::vector<Constructor> constructors;
    std::vector<std::function<void(void*)>> afterLoading;
    std::vector<std::pair<std::type_index, std::shared_ptr<const void>>> marks;
    std::shared_ptr<void> (*create)() = nullptr;
    Object* (*createObject)() = nullptr;
};

// What a class's `Describe` writes to.
template <class T>
class Describer {
public:
    // A base class or an interface. Fields, methods and marks come with it.
    template <class B>
    Describer& Base() {
        static_assert(std::is_base_of_v<B, T>);
        // An address that is never read: only the distance between the two parts counts.
        auto* whole = reinterpret_cast<T*>(uintptr_t{1} << 20);
        result.AddBase(ClassOf<B>(), reinterpret_cast<char*>(static_cast<B*>(whole)) - reinterpret_cast<char*>(whole));
        return *this;
    }

    template <class V, class Owner>
    Describer& Field(std::string_view name, V Owner::*member) {
        if constexpr (std::is_same_v<V, std::vector<bool>>) {
            using Bools = std::deque<bool>;  // whose elements have addresses
            const auto get = [member](const T& owner) {
                const std::vector<bool>& bools = owner.*member;
                return Bools(bools.begin(), bools.end());
            };
            const auto set = [member](T& owner, const Bools& bools) {
                (owner.*member).assign(bools.begin(), bools.end());
            };
            return Property<Bools>(std::string(name), get, set);
        } else {
            auto* whole = reinterpret_cast<T*>(uintptr_t{1} << 20);
            result.AddField(name, ValueTypeOf<V>(),
                            reinterpret_cast<char*>(&(whole->*member)) - reinterpret_cast<char*>(whole));
            return *this;
        }
    }

    // A value that is read and written through methods of the class.
    template <class V, class Getter, class Setter>
    Describer& Property(std::string name, Getter getter, Setter setter) {
        Engine::Field field;
        field.name = std::move(name);
        field.type = ValueTypeOf<V>();
        field.get = [getter](const void* object, void* value) {
            *static_cast<V*>(value) = std::invoke(getter, *static_cast<const T*>(object));
        };
        field.set = [setter](void* object, const void* value) {
            std::invoke(setter, *static_cast<T*>(object), *static_cast<const V*>(value));
        };
        result.fields.push_back(std::move(field));
        return *this;
    }

    // An older name of the field described last.
    Describer& FormerName(std::string name) {
        result.fields.back().formerNames.push_back(std::move(name));
        return *this;
    }

    template <class Owner>
    Describer& Method(std::string name, void (Owner::*method)()) {
        result.methods.push_back({std::move(name), [method](void* object) { (static_cast<T*>(object)->*method)(); }});
        return *this;
    }

    // A public constructor for the container. Each parameter is a `T*`, or a `std::vector<T*>` for all of a kind.
    template <class... Parameters>
    Describer& Constructor() {
        Engine::Constructor constructor;
        constructor.parameters = {ParameterOf<Parameters>::Describe()...};
        constructor.create = [](std::span<void* const> arguments) {
            return Construct<Parameters...>(arguments, std::index_sequence_for<Parameters...>());
        };
        result.constructors.push_back(std::move(constructor));
        return *this;
    }

    template <class M>
    Describer& Mark(M mark) {
        result.marks.emplace_back(typeid(M), std::make_shared<const M>(std::move(mark)));
        return *this;
    }

    // A method to run after the fields were read.
    Describer& AfterLoading(void (T::*method)()) {
        result.afterLoading.push_back([method](void* object) { (static_cast<T*>(object)->*method)(); });
        return *this;
    }

private:
    template <class U>
    friend const Class& ClassOf();
    explicit Describer(Class& result) : result(result) {}

    template <class P>
    struct ParameterOf;
    template <class P>
    struct ParameterOf<P*> {
        static Engine::Constructor::Parameter Describe() { return {&ClassOf<P>, false}; }
        static P* From(void* argument) { return static_cast<P*>(argument); }
    };
    template <class P>
    struct ParameterOf<std::vector<P*>> {
        static Engine::Constructor::Parameter Describe() { return {&ClassOf<P>, true}; }
        static std::vector<P*> From(void* argument) {
            std::vector<P*> all;
            if (!argument) return all;
            for (void* one : *static_cast<std::vector<void*>*>(argument)) all.push_back(static_cast<P*>(one));
            return all;
        }
    };

    template <class... Parameters, size_t... Positions>
    static std::shared_ptr<void> Construct(std::span<void* const> arguments, std::index_sequence<Positions...>) {
        return std::make_shared<T>(ParameterOf<Parameters>::From(arguments[Positions])...);
    }

    Class& result;
};

// The description of a class, made when first asked for. A class without a `Describe` has a name and nothing else.
template <class T>
const Class& ClassOf() {
    static const Class& description = []() -> const Class& {
        std::shared_ptr<void> (*create)() = nullptr;
        Object* (*createObject)() = nullptr;
        void (*describe)(Class&) = nullptr;
        if constexpr (std::is_default_constructible_v<T> && !std::is_abstract_v<T>) {
            if constexpr (std::is_base_of_v<Object, T>) createObject = []() -> Object* { return new T(); };
            create = &Details::MakeNew<T>;
        }
        if constexpr (requires(Describer<T> & type) { T::Describe(type); }) {
            describe = [](Class& made) {
                Describer<T> describer(made);
                T::Describe(describer);
            };
        }
        return Class::Make(typeid(T), &TypeNames::FullNameOf<T>, create, createObject, describe);
    }();
    return description;
}

template <class M>
const M* Class::FindMark() const {
    for (const auto& [kind, mark] : marks) {
        if (kind == typeid(M)) return static_cast<const M*>(mark.get());
    }
    for (const Class* base : bases) {
        if (const M* mark = base->FindMark<M>()) return mark;
    }
    return nullptr;
}

}  // namespace Engine
