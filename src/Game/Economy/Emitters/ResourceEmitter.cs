using System.Numerics;

namespace Tidemark.Game;

/// <summary>A source of one kind of goods. With luck it grows back golden.</summary>
public class ResourceEmitter : BaseResourceEmitter
{
    [Authored] private ResourceType _type;
    [Authored] private ResourceBehaviourType _behaviourType;
    [Authored] private SceneObject? _goldenGlitter;
    [Authored] private Material? _goldenMaterial;                   // for islands with real gold, so that nobody mistakes a lucky tree or rock for gold

    private readonly ResourceMaterialSet _resourceMaterialSet = new();
    private ResourceEmitterSettings? _resourceEmitterSettings;

    public ResourceType ResourceType => _type;

    public override ResourceEmitterSettings ResourceEmitterSettings => _resourceEmitterSettings ??=
        GameSettings.Instance.GetResourceEmitterSettings(_type) ?? World.State<UnknownEmitters>().Report(_type);

    public override List<IBaseResource> DropContents(Vector3 position, int count, string placement, ResourceCollector? collector)
    {
        var isGolden = _resourceMaterialSet.GoldenSet;
        if (isGolden && collector is { IsPlayer: true })
            World.Find<GoldenLuck>()?.Tell();
        return Resource.CreateSet(_type, position, count, _behaviourType | (isGolden ? ResourceBehaviourType.Golden : ResourceBehaviourType.Default), placement, collector);
    }

    public override void Initialize()
    {
        _resourceMaterialSet.Initialize(SceneObject, _goldenMaterial);
        base.Initialize();
    }

    protected override void Revived(ResourceCollector? collector)
    {
        // Golden only if the hero has room for the goods, so that he need not leave any behind.
        _resourceMaterialSet.GoldenSet = collector is { CanReceiveOffer: true } && collector.CountRoomFor(_type) > 0 && World.Random.Value() <= ResourceEmitterSettings.GoldenResourceChance;
        _goldenGlitter?.SetActive(_resourceMaterialSet.GoldenSet);
    }

    /// <summary>Types without settings; each is reported once.</summary>
    private sealed class UnknownEmitters : HashSet<ResourceType>
    {
        public ResourceEmitterSettings Report(ResourceType type)
        {
            if (Add(type))
                Log.Error($"The settings do not say how {type} grows back; it does so after 10 seconds.");
            return ResourceEmitterSettings.Create(type);
        }
    }
}
