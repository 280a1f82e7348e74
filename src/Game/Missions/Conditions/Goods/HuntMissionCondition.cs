using System.Numerics;

namespace Tidemark.Game;

/// <summary>Asks for goods that wild animals leave, and leads to the nearest: what lies there already, or who still runs about.</summary>
public sealed class HuntMissionCondition : CollectResourceMissionCondition
{
    private const float LookTime = 0.5f;                    // seconds
    private const float Nearer = 3;                         // metres by which another must be nearer to be worth a turn

    private Transform? _quarry;
    private Routine? _watch;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => (_quarry = FindQuarry()) ?? base.GetCameraFocus(defaultTarget);

    protected override void OnInitialize()
    {
        _watch = StartRoutine(Watch());
        base.OnInitialize();
    }

    protected override void OnDeInitialize()
    {
        StopRoutine(_watch);
        base.OnDeInitialize();
    }

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(LookTime);
            if (!WasPerformed && FindQuarry() != _quarry)
                UpdateHintArrow();
        }
    }

    private Transform? FindQuarry()
    {
        if (Location.Instance?.PlayerCharacter is not { } hero || World.Find<AIAnimalFactory>() is not { } animals)
            return null;
        var here = hero.Transform.Position;
        var (best, least) = ((Transform?)null, float.PositiveInfinity);
        foreach (var pickup in ResourceFactory.Instance.ActiveProducts)
        {
            if (pickup.Type == ResourceType && !pickup.WasCollected && pickup.IsReadyToCollect())
                Consider(pickup.Transform);
        }
        // What lies there goes bad, and nobody has to shoot it first.
        if (best is not null)
            return best;
        foreach (var product in animals.ActiveProducts)
        {
            if (product is AIAnimal { Health.Alive: true } animal && animal.ResourceForHunt == ResourceType)
                Consider(animal.Transform);
        }
        return best;

        void Consider(Transform place)
        {
            var distance = Vector3.Distance(here, place.Position) - (place == _quarry ? Nearer : 0);
            if (distance < least)
                (best, least) = (place, distance);
        }
    }
}
