// What people wrote in assets/templates.
#include "TablesTest.h"
#include "platform/Template.h"

namespace {
// Shared walk through the template folder, so that a new file is tested without being listed here.
class AllTemplatesTest : public TablesTest {
protected:
    /// Calls the operation with the path and the text of each file.
    template <class Operation>
    static void each(Operation operation) {
        const std::filesystem::path folder = Files::appFolder() + "/../../assets/templates";
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
            if (entry.path().extension() != ".xml") continue;
            // The path is relative to the folder, which is why a test can pick out subfolders by
            // how it starts.
            operation(entry.path().lexically_relative(folder).string(), Files::read(entry.path()));
        }
    }
};

TEST_F(AllTemplatesTest, AreRight) {
    int count = 0;
    each([&](const std::string& path, const std::string& text) {
        if (path.starts_with("Piece/")) return;  // read where they are used
        ++count;
        EXPECT_NO_THROW(Template::read(path, text)) << path;
    });
    // Without this, an empty folder would pass, as no file could fail.
    EXPECT_GT(count, 0);
}

TEST_F(AllTemplatesTest, NameTextsThatExist) {
    const auto& texts = GameRoot::instance->LocalDataDic;
    each([&](const std::string& path, const std::string& text) {
        // The leading space keeps longer attribute names out: monkey="A" doesn't match key. Files
        // in Piece/ are searched here too.
        for (const std::string word : {" key=\"", " title=\"", " say=\"", " hint=\""}) {
            for (size_t at = text.find(word); at != text.npos; at = text.find(word, at + 1)) {
                const size_t from = at + word.size();
                const std::string key = text.substr(from, text.find('"', from) - from);
                // Only fixed keys can be looked up, so an empty value or one starting with $ is
                // passed over. From key="OK" the key is OK.
                if (key.empty() || key.starts_with('$')) continue;
                EXPECT_TRUE(texts.contains(key)) << path << " shows the unknown text " << key;
            }
        }
    });
}
}  // namespace
