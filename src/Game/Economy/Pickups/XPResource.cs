using System.Numerics;

namespace Tidemark.Game;

/// <summary>An orb of experience for the hero.</summary>
public sealed class XPResource : FakeResource
{
    private int _value;

    public static XPResource Create(int value, Vector3 position)
    {
        var resource = (XPResource)FakeResourceFactory.Instance.Create(FakeResourceType.XP);
        resource._value = value;
        resource.Initialize(position, ResourceBehaviourType.DontDestroy | ResourceBehaviourType.DontWaste, "");
        return resource;
    }

    protected override void OnCollected(Transform target)
    {
        base.OnCollected(target);
        GameSaveData.Current.AddPlayerXP(_value);
    }
}
