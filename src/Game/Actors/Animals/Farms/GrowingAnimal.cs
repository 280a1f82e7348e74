using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets an animal's wool grow. Until it has grown, nobody can catch the animal.</summary>
public sealed class GrowingAnimal : Component
{
    private const float Shorn = 0.45f;                      // size of the wool right after shearing, as a share of its full size

    [Authored] private CharacterAnimator _animator = null!;
    [Authored] private AnimalCatchTarget _animalCatchTarget = null!;
    [Authored] private Transform? _wool;
    [Authored] private Transform? _head;                    // the bar that shows the growth stands over the head

    private BaseHealthBar? _healthBar;

    /// <summary>Whether the animal has all its wool from the start. To be set right after the animal was made.</summary>
    public bool GrowResourceOnStart { get; set; }

    protected override void OnEnabled()
    {
        _animalCatchTarget.IsGrown = false;
        StartRoutine(GrowWool());
    }

    protected override void OnDisabled() => RemoveBar();

    private IEnumerator<Wait> GrowWool()
    {
        // Waits a tick, because GrowResourceOnStart is set only after the animal has been switched on.
        yield return Wait.Frame;
        if (!GrowResourceOnStart)
        {
            RemoveBar();
            _healthBar = BaseHealthBar.Create(HealthBarType.AnimalBlue, _head ?? Transform, value: 0);
            for (var grown = 0f; grown < 1; grown += World.Clock.DeltaTime / GameSettings.Instance.SheepGrowingTime)
            {
                _healthBar?.Value = grown;
                _wool?.LocalScale = new Vector3(float.Lerp(Shorn, 1, grown));
                yield return Wait.Frame;
            }
            RemoveBar();
        }
        _wool?.LocalScale = Vector3.One;
        _animalCatchTarget.IsGrown = true;
        _animator.DoCharacterAction(CharacterAction.GrowResource);
    }

    private void RemoveBar()
    {
        if (_healthBar.IsAlive())
            _healthBar.Destroy();
        _healthBar = null;
    }
}
