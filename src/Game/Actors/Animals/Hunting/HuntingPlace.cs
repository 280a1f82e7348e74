using System.Numerics;

namespace Tidemark.Game;

/// <summary>Keeps a level stocked with birds and wild boars to hunt.</summary>
public sealed class HuntingPlace : Component
{
    [Authored] private int _birdCount;
    [Authored] private int _animalCount;

    private readonly List<Bird> _birds = [];
    private readonly List<AIBaseAnimal> _animals = [];

    // The earliest times for the next bird and the next boar.
    private double _nextBird;
    private double _nextAnimal;

    protected override void OnStarted()
    {
        StartRoutine(KeepBirds());
        StartRoutine(KeepAnimals());
    }

    private static int CountFreePerches()
    {
        var perches = BirdPoint.GetInstances();
        var count = 0;
        for (var i = 0; i < perches.Count; i++)
            count += perches[i].IsFree ? 1 : 0;
        return count;
    }

    private IEnumerator<Wait> KeepBirds()
    {
        while (true)
        {
            yield return Wait.Frame;
            if (World.Clock.Time < _nextBird || _birds.Count >= Math.Min(_birdCount, CountFreePerches()))
                continue;
            var bird = Bird.Create(BirdType.Default, Helpers.GetRandomValid(BirdPoint.GetInstances(), static perch => perch.IsFree)!);
            bird.Killed += OnBirdKilled;
            _birds.Add(bird);
            _nextBird = NextTime();
        }
    }

    private IEnumerator<Wait> KeepAnimals()
    {
        while (true)
        {
            yield return Wait.Frame;
            var points = AnimalPoint.GetInstances(AIAnimalType.WildBoar);
            if (World.Clock.Time < _nextAnimal || _animals.Count >= Math.Min(_animalCount, points.Count))
                continue;
            var place = points.GetRandom().Transform.Position;
            if (CellUnlockVfx.IsUnderway(place))
                continue;
            var animal = AIAnimal.Create(AIAnimalType.WildBoar, place, Quaternion.Identity);
            animal.Killed += OnAnimalKilled;
            _animals.Add(animal);
            _nextAnimal = NextTime();
        }
    }

    private double NextTime() => World.Clock.Time + GameSettings.Instance.WildAnimalRespawnTimeout;

    private void OnBirdKilled(Bird bird)
    {
        bird.Killed -= OnBirdKilled;
        _birds.Remove(bird);
        _nextBird = NextTime();
    }

    private void OnAnimalKilled(AIBaseAnimal animal)
    {
        animal.Killed -= OnAnimalKilled;
        _animals.Remove(animal);
        _nextAnimal = NextTime();
    }
}
