// Feeds a fuzz target with mutated samples for the given number of seconds.
// Samples: the target's own, from `const char* const kSamples[]` ending in null.
#include <chrono>
#include <cstdint>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <random>
#include <string>
#include <vector>

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size);
extern const char* const kSamples[];

int main(int argc, char** argv)
{
    LLVMFuzzerTestOneInput(reinterpret_cast<const uint8_t*>(""), 0);  // what a target prepares takes none of its time
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(argc > 1 ? atoi(argv[1]) : 3);
    std::vector<std::string> samples{""};
    for (const char* const* sample = kSamples; *sample; ++sample) samples.push_back(*sample);
    std::mt19937 random(20240101);
    const auto below = [&](size_t limit) { return limit ? random() % limit : 0; };
    size_t runs = 0;
    for (; std::chrono::steady_clock::now() < end; ++runs) {
        std::string input = samples[below(samples.size())];
        for (size_t i = below(8); i > 0; --i) {
            const size_t at = below(input.size() + 1);
            switch (below(5)) {
                case 0:
                    input.insert(at, 1, char(random()));
                    break;
                case 1:
                    input.erase(at, below(16));
                    break;
                case 2:
                    if (at < input.size()) input[at] = char(random());
                    break;
                case 3:
                    input.insert(at, input.substr(below(input.size()), below(64)));
                    break;
                case 4: {
                    const std::string& other = samples[below(samples.size())];
                    input.replace(at, below(32), other.substr(below(other.size()), below(64)));
                }
            }
        }
        // A copy of exactly this size lets the address sanitizer see one byte too many.
        std::vector<uint8_t> exact(input.begin(), input.end());
        LLVMFuzzerTestOneInput(exact.data(), exact.size());
    }
    std::printf("%zu inputs\n", runs);
    return 0;
}
