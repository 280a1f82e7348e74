namespace Tidemark.Game;

/// <summary>A place that looks as if something were behind it. The hero finds something there from time to time.</summary>
public sealed class Secret : BehaviourTrigger<PlayerCharacter>
{
    [Authored(IsMain = true)] private ResourceType _find;
    [Authored] private int _amount = 1;
    [Authored] private bool _liesOpen;                      // the hero gets the find in passing, without a wait
    [Authored] private float _pause = 600;                  // seconds until the next find
    [Authored] private Transform? _outlet;                  // where the find comes out
    [Authored] private AudioClip? _sfx;
    [Authored(Names = typeof(EffectNames))] private CustomVfxType _vfx = CustomVfxType.FxStars;

    private string? _id;

    // The id comes from the position, so it is made before anything can move this place.
    private string Id => _id ??= PlaceId.Of(this);

    protected override void OnCreated() => _ = Id;

    protected override void OnBeginInteraction(PlayerCharacter target) => StartRoutine(Search(target));

    private IEnumerator<Wait> Search(PlayerCharacter guest)
    {
        yield return Wait.Until(() => _liesOpen || !Targets.Contains(guest) || guest.ResourceCollector.RestTime > Intent.Waiting);
        if (!Targets.Contains(guest))
            yield break;
        var save = GameSaveData.Current;
        if (save.TryGetTimeLeftOfResourceEmitter(Id, _pause, out _))
            yield break;
        save.SetEmitterReviveTime(Id, World.Clock.UtcNow.AddSeconds(_pause));
        var place = (_outlet ?? Transform).Position;
        if (_sfx is not null)
            FeedbacksLibrary.PlaySound(_sfx);
        CustomVfx.Create(_vfx, place);
        Resource.CreateSet(_find, place, _amount, ResourceBehaviourType.Owed, "secret");
    }
}
