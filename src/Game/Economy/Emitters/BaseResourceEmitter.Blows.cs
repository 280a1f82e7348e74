using System.Numerics;

namespace Tidemark.Game;

// What a blow does to a tree, a rock or a crop.
public abstract partial class BaseResourceEmitter
{
    private const string DropPlacement = "collect_drop";
    private const string OfferPlacement = "collect_drop_offer";
    private const float SinkTime = 0.25f;

    /// <summary>Takes one blow of a collector.</summary>
    /// <returns>The action that the collector plays; Empty when the blow does not count.</returns>
    public CharacterAction Collect(ResourceCollector collector)
    {
        if (Busy)
            return CharacterAction.Empty;
        _objectToHideIfCollected?.SetActive(false);
        var power = collector.GetPower(_upgradeType);
        _health -= collector.GetDamage(_upgradeType);
        // With less health than one part has, the emitter is empty.
        if (_health < PartHealth)
            _health = 0;
        ResourceCollected?.Invoke(this);

        UpdateView(collector, collector.GetActionTime(_characterAction), (position, dropPosition) => OnPartBroken(collector, power, position, dropPosition), () => OnBlowShown(collector));
        return _characterAction;
    }

    /// <summary>Now and then lets a chest with a golden tool jump out.</summary>
    public bool TryDropOfferResource(ResourceCollector collector, Vector3 position, string placement) =>
        TryDropOfferResource(collector, position, OfferResource.ForceCreateTool, placement);

    /// <inheritdoc cref="TryDropOfferResource(ResourceCollector, Vector3, string)"/>
    public bool TryDropOfferResource(ResourceCollector collector, Vector3 position, bool force, string placement)
    {
        if (GameSurroundings.Current.IsIntroScene || !OfferResource.CanCreate(collector, OfferResourceType.Tool, force))
            return false;
        if (_upgradeType is UpgradeType.Axe or UpgradeType.Pickaxe or UpgradeType.NewAxe or UpgradeType.NewPickaxe)
            OfferResource.Create(OfferResourceType.Tool, _upgradeType, position, placement);
        OfferResource.ForceCreateTool = false;
        return true;
    }

    /// <summary>Saves the health, and breaks or restores parts until they match it.</summary>
    /// <param name="delay">Seconds until the blow lands.</param>
    /// <param name="broken">Called for each part that breaks, with its place and the place of its goods.</param>
    protected void UpdateView(ResourceCollector? collector = null, float delay = 0, Action<Vector3, Vector3>? broken = null, Action? updated = null)
    {
        StartRoutine(UpdateViewRoutine(collector, delay, broken, updated));
    }

    /// <inheritdoc cref="UpdateView"/>
    protected virtual IEnumerator<Wait> UpdateViewRoutine(ResourceCollector? collector, float delay, Action<Vector3, Vector3>? broken, Action? updated)
    {
        _busy = true;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        // Saved only now: if the player leaves the level before the blow lands, it does not count.
        GameSaveData.Current.SetEmitterHealth(StaticObjectId, _health);
        UpdateParts(broken);
        updated?.Invoke();
        _busy = false;
    }

    private void UpdateParts(Action<Vector3, Vector3>? broken)
    {
        var highest = -1;
        for (var i = 0; i < _parts.Count; i++)
        {
            var part = _parts[i];
            if (_health >= InitialHealth / _parts.Count * (i + 1))
            {
                highest = i;
                if (part.PartState != Part.State.Normal)
                    part.Restore();
            }
            else if (part.PartState != Part.State.Broken)
            {
                part.Break(isStruck: broken is not null);
                broken?.Invoke(part.GetPosition(Transform.Position), part.GetSpawnPosition(Transform.Position));
            }
        }
        for (var i = 0; _singleActivePart && i < _parts.Count; i++)
            _parts[i].SetObjectActive(i == highest);
        _partsMeshCombiner?.Combine(_meshIdPrefix + (highest + 1), useCache: true);
    }

    private void OnPartBroken(ResourceCollector collector, int power, Vector3 position, Vector3 dropPosition)
    {
        if (!_fakeEmitter)
        {
            foreach (var pickup in DropContents(dropPosition, power, DropPlacement, collector))
                collector.ForceCollectResource(pickup, false);
            if (collector.CanReceiveOffer)
            {
                GameSaveData.Current.DistantIslandUpdateCollectedResource();
                TryDropOfferResource(collector, dropPosition, OfferPlacement);
            }
        }
        if (_vfxType != CustomVfxType.None)
            CustomVfx.Create(_vfxType, position);
    }

    private void OnBlowShown(ResourceCollector collector)
    {
        _objectToShowIfCollected?.SetActive(true);
        _breakAnimation?.Play();
        _breakAnimator?.SetTrigger("Break");
        if (_scaleRoot is { } root)
            Leaning.Sway(root, collector.Transform.Position);
        ShowImpact(collector.Transform);
        if (_health <= 0)
            NoteRegrowth();
        if (_health > 0 || ResourceEmitterSettings.ReviveTime < 0)
        {
            _partsMotionRoot?.LocalMoveTo(_partsMotionRoot.LocalPosition - Vector3.UnitY * _sinkDepth, SinkTime).SetEase(Ease.InQuint).SetId(this);
            return;
        }
        Collected?.Invoke(this);
        _obstacle?.Enabled = false;
        _partsMotionRoot?.LocalPosition = Vector3.Zero;
        if (!_disableSelfRevive)
            ReviveInGame(collector);
    }

    private void ShowImpact(Transform striker)
    {
        if (_impact is not { } impact)
            return;
        // Moves the effect to the side from which the blow comes.
        var place = impact.Transform.LocalPosition;
        var way = Vectors.Direction(Transform.InverseTransformDirection(striker.Position - Transform.Position) with { Y = 0 });
        if (way != Vector3.Zero)
            impact.Transform.LocalPosition = (way * (place with { Y = 0 }).Length()) with { Y = place.Y };
        impact.Play();
    }
}
