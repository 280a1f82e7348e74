using System.Numerics;

namespace Tidemark.Game;

/// <summary>A blueprint on the ground.</summary>
public sealed class BlueprintResource : BaseResource<string>
{
    /// <summary>The look of every blueprint that has none of its own.</summary>
    public const string Default = "Default";

    private string _id = "";

    public static BlueprintResource Create(string id, Vector3 position)
    {
        var factory = BlueprintResourceFactory.Instance;
        var resource = factory.Create(factory.Types.Contains(id) ? id : Default);
        resource._id = id;
        resource.Initialize(position, ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontWaste, "");
        return resource;
    }

    protected override void OnCollected(Transform target) => GameSaveData.Current.PurchaseBlueprintProduct(_id);
}
