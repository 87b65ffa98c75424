#pragma once

namespace DevMenu {
class DevContent;
}

namespace Tambrel::Ua {

// Something that can show itself in the developer overlay. It must outlive the widgets that it adds.
class IWidgetsCreator {
public:
    virtual ~IWidgetsCreator() = default;
    virtual void CreateWidgets(DevMenu::DevContent& devContent, int tabIndex) = 0;  // negative: the default tab
};

}  // namespace Tambrel::Ua
