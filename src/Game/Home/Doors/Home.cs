using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// The hero's house on the island. When the hero has just paid for the house, its door stays closed for a while, so that he can look at it.
/// </summary>
public sealed class Home : Component, IPlace
{
    private const float Forecourt = 3;                      // metres around the door; a hero who is farther away has left
    private const float Straight = 0.8f;                    // cosine of the widest angle at which the hero means to go in

    [Authored] private LimitedResourceReceiver _resourceReceiver = null!;
    [Authored] private HomeDoor _homeDoor = null!;
    [Authored] private LocalizedTextModule _levelLabel = null!;

    private GameSaveData? _save;

    Transform IPlace.Transform => _homeDoor.Transform;

    bool IPlace.CanOpen(ResourceCollector visitor) => _homeDoor.IsClosed;

    float IPlace.GetPatience(bool isHeldUp) => isHeldUp ? float.PositiveInfinity : Intent.Staying;

    void IPlace.OnMeant(ResourceCollector visitor)
    {
        _homeDoor.IsClosed = false;
        _homeDoor.Enter(Location.Instance!.PlayerCharacter!);
    }

    protected override void OnCreated() => _resourceReceiver.Full += () => StartRoutine(Welcome());

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _save.HomeXPUpdated += ShowLevel;
        ShowLevel(_save.HomeXp);
    }

    protected override void OnDisabled() => _save?.HomeXPUpdated -= ShowLevel;

    /// <summary>Keeps the door closed until the hero walks in or away, or stays until his task leads there.</summary>
    private IEnumerator<Wait> Welcome()
    {
        _homeDoor.IsClosed = true;
        while (_homeDoor.IsClosed && Location.Instance?.PlayerCharacter is { } hero && IsBefore(hero) && !(IsGoingIn(hero) && Eye.IsFree(MomentRank.Built)))
        {
            Visit.Current.Enter(this, hero.ResourceCollector);
            yield return Wait.Frame;
        }
        _homeDoor.IsClosed = false;
        Visit.Current.Leave(this);
    }

    private bool IsBefore(PlayerCharacter hero) => Vector3.Distance(hero.Transform.Position, _homeDoor.Transform.Position) < Forecourt;

    private bool IsGoingIn(PlayerCharacter hero) => Vector3.Dot(hero.MoveDirection, -_homeDoor.Transform.Forward) > Straight;

    private void ShowLevel(int xp)
    {
        var level = _save!.HomeXPLevel;
        _levelLabel.Formatter = (culture, text) => string.Format(culture, text, level);
    }
}
