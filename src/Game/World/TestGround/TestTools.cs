using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lays out those of its tools that the hero does not own yet.</summary>
public sealed class TestTools : ResourceCollectorTrigger
{
    private const float Distance = 1.6f;                // metres from one tool to the next

    [Authored(IsMain = true)] private List<UpgradeType> _tools = [];

    protected override void OnBeginInteraction(ResourceCollector target)
    {
        for (var i = 0; i < _tools.Count; i++)
        {
            if (GameSaveData.Current.GetLevel(_tools[i]) == 0)
                ToolResource.Create(_tools[i], Transform.Position + new Vector3((i - (_tools.Count - 1) / 2f) * Distance, 0, Distance));
        }
    }
}
