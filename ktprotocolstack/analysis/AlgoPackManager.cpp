#include "ktprotocolstack/analysis/AlgoPackManager.h"

namespace kt::analysis {

void Fields(Io& io, AlgoPackAttrMapEntry& entry)
{
    io("Key", entry.nKey)("Value", entry.szValue);
}

void Fields(Io& io, AlgoPackAttribute& attribute)
{
    io("AttrID", attribute.nAttrID)("AttrName", attribute.szAttrName);
    io("AttrMap", List{attribute.nMapNum, attribute.stuMaps});
}

void Fields(Io& io, AlgoPackObject& object)
{
    io("Key", object.nKey)("Label", object.szLabel)("Attribute", List{object.nAttributeNum, object.stuAttributes});
}

void Fields(Io& io, AlgoPackTemplateCfg& config)
{
    io("Name", config.szName)("Type", config.szType)("AlgoID", config.szAlgoID);
    io.At("UserData")("AlarmId", config.nAlarmID);
    io("Objects", AtMost{config.objects, UINT32_MAX, NullWhenEmpty});
}

void Fields(Io& io, AlgoPackImportInput& input)
{
    io("Url", input.szUrl)("CheckSum", input.szCheckSum)("AlgoPackName", input.szAlgoPackName);
    io("AlgoSolution", input.emSolution);
    io("AlgoTemplateCfg", AtMost{input.templates, UINT32_MAX, NullWhenEmpty});
}

void Fields(Io& io, AlgoPackImportOutput& task)
{
    io("TaskID", task.nTaskID);
}

void Fields(Io& io, AlgoPackImportSubscribe& subscribe)
{
    io("TaskID", List{subscribe.nTaskIDNum, subscribe.nTaskIDs, ArrayWhenEmpty});
}

void Fields(Io& io, AlgoPackImportResult& result)
{
    io("TaskID", result.nTaskID)("State", result.szState)("Progress", result.nProgress);
    io("FailedCode", Range{result.nFailedCode, 0, 10, -1});
    if (io.reads && io.In()["FailedCode"].asInt() == 65535) result.nFailedCode = 11;
}

void Fields(Io& io, AlgoPackImportResultList& list)
{
    io("Infos", List{list.nResultNum, list.stuResults});
}

}  // namespace kt::analysis
